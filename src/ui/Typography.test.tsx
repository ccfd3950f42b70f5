import { render, screen } from '@testing-library/react-native';
import { Platform, StyleSheet } from 'react-native';

import { RichText } from '../i18n/RichText';
import { Button } from './Button';
import { InitialFocus } from './initialFocus';
import { Typography } from './Typography';

test('on an Android phone in Turkish, capitals are those of the language of the app', () => {
  jest.replaceProperty(Platform, 'OS', 'android');
  render(
    <InitialFocus isOpen>
      <Typography accessibilityRole="header" uppercase>
        Wishlist
      </Typography>
      <Button title="Shipping" />
      <Typography uppercase accessibilityLabel="Price">
        Prix réduit
      </Typography>
      <Typography>Size guide</Typography>
      <RichText
        messageKey="search.searchForPrompt"
        values={{ value: 'silk' }}
        components={{ strong: <Typography uppercase /> }}
      />
    </InitialFocus>,
  );
  // What the phone makes of `textTransform`.
  const seen = screen.UNSAFE_getAllByType('Text' as never).map(({ props }) => {
    const { textTransform } = StyleSheet.flatten(props.style);
    return textTransform ? props.children.toLocaleUpperCase('tr') : props.children;
  });
  expect(seen).toEqual(['WISHLIST', 'SHIPPING', 'PRIX RÉDUIT', 'Size guide', '"SILK"']);
  // Screen readers might spell out capitals.
  for (const name of ['Wishlist', 'Shipping', 'Price']) screen.getByLabelText(name);
});

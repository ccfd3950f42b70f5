import { render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';

import { RichText } from './RichText';

const components = {
  strong: <Text testID="strong" />,
  Link: <Text testID="link" />,
  TextLink: <Text testID="textLink" />,
};

test('tags in a catalogue text become elements, but tags in a value stay text', () => {
  const query = '<strong>silk</strong> {{value}} $t(gender.menswear)';
  render(
    <Text testID="whole">
      <RichText
        messageKey="search.searchForPrompt"
        values={{ value: query }}
        components={components}
      />
    </Text>,
  );
  expect(screen.getAllByTestId('strong')).toHaveLength(1);
  expect(screen.getByTestId('strong')).toHaveTextContent(`"${query}"`);
});

test('nested tags become nested elements, and the text around them stays the same', () => {
  render(
    <Text testID="whole">
      <RichText
        text="Read <Link><TextLink>our terms</TextLink></Link> <now>."
        components={components}
      />
    </Text>,
  );
  expect(screen.getByTestId('whole')).toHaveTextContent('Read our terms <now>.');
  expect(screen.getByTestId('link')).toContainElement(screen.getByTestId('textLink'));
});

test('a reference to another text includes the tags of that text', () => {
  render(
    <Text>
      <RichText messageKey="consentForm.footer" components={components} />
    </Text>,
  );
  expect(screen.getByTestId('link')).toContainElement(screen.getByTestId('textLink'));
});

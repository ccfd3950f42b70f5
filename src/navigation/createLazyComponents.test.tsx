import { render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';

import { LazyComponent } from './createLazyComponents';

const Bag = () => <Text>3 pieces</Text>;
const signs: string[] = [];
const LoadingSign = () => {
  signs.push('drawn');
  return null;
};
const createScreen = () => LazyComponent('Bag', async () => ({ default: Bag }), <LoadingSign />);

beforeEach(() => signs.splice(0));

test('a screen shows a loading sign until its module is loaded', async () => {
  const Screen = createScreen();
  render(<Screen />);
  expect(signs).not.toEqual([]);
  expect(await screen.findByText('3 pieces')).toBeOnTheScreen();
});

test('a preloaded screen opens without a loading sign', async () => {
  const Screen = createScreen();
  await Screen.preload();
  render(<Screen />);
  expect(screen.getByText('3 pieces')).toBeOnTheScreen();
  expect(signs).toEqual([]);
});

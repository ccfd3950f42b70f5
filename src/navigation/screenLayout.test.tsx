import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';

import { record } from '../platform/record';
import { screenLayout } from './screenLayout';

const Stack = createStackNavigator<{ list: undefined; product: undefined }>();

let isBroken = false;
const List = () => <Text>All shoes</Text>;
const Product = () => {
  if (isBroken) throw new Error('No price for ada@korvel.test');
  return <Text>One shoe</Text>;
};

const open = () =>
  render(
    <NavigationContainer
      initialState={{ index: 1, routes: [{ name: 'list' }, { name: 'product' }] }}
    >
      <Stack.Navigator screenLayout={screenLayout}>
        <Stack.Screen name="list" component={List} />
        <Stack.Screen name="product" component={Product} />
      </Stack.Navigator>
    </NavigationContainer>,
  );

beforeEach(() => {
  // React also logs the errors that an error boundary catches.
  jest.spyOn(console, 'error').mockImplementation(() => {});
  record.clear();
  isBroken = true;
});
afterEach(() => jest.restoreAllMocks());

test('an error in a screen is logged once, without personal data, and the customer can try again', () => {
  open();
  const logs = record.of('monitoring.log');
  expect(logs).toEqual([
    ['error', expect.stringContaining('product could not be drawn'), expect.anything()],
  ]);
  expect(JSON.stringify(logs)).not.toContain('ada@');

  fireEvent.press(screen.getByTestId('screenFailureRetry'));
  expect(screen.queryByText('One shoe')).toBeNull();
  isBroken = false;
  fireEvent.press(screen.getByTestId('screenFailureRetry'));
  expect(screen.getByText('One shoe')).toBeOnTheScreen();
});

test('the customer can go back from a failed screen to the previous one', async () => {
  open();
  expect(screen.getByText('All shoes', { includeHiddenElements: true })).toBeOnTheScreen();
  fireEvent.press(screen.getByTestId('screenFailureBack'));
  expect(await screen.findByText('All shoes')).toBeVisible();
});

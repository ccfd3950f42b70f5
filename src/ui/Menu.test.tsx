import { fireEvent, render, screen } from '@testing-library/react-native';

import { Menu } from './Menu';

const items = [
  { title: 'All', value: 'all', isHidden: true },
  { title: 'Women', value: 'women' },
  { title: 'Men', value: 'men' },
  { title: 'Kids', value: 'kids', isDisabled: true },
];

const selectedTitle = () =>
  items.find(({ title }) => screen.queryByRole('menuitem', { name: title, selected: true }))?.title;

test('a press selects a tab at once, and a new value selects another one', () => {
  const onPressItem = jest.fn();
  render(<Menu items={items} value="women" onPressItem={onPressItem} />);
  fireEvent.press(screen.getByText('Men'));
  fireEvent.press(screen.getByText('Men'));
  fireEvent.press(screen.getByText('Kids'));
  expect(onPressItem.mock.calls).toEqual([['men'], ['men']]);
  expect(selectedTitle()).toBe('Men');

  screen.rerender(<Menu items={items} value="" />);
  expect(selectedTitle()).toBe('Men');
  screen.rerender(<Menu items={items} value="kids" />);
  expect(selectedTitle()).toBe('Kids');
});

test('without a value, the first tab is selected, even if it is hidden', () => {
  render(<Menu items={items} />);
  expect(selectedTitle()).toBeUndefined();
  screen.rerender(<Menu items={items.slice(1)} value="women" />);
  expect(selectedTitle()).toBe('Women');
});

test('the value of a tab can be a number, even 0', () => {
  const tabs = [
    { title: 'Orders', value: 0 },
    { title: 'Returns', value: 1 },
  ];
  render(<Menu items={tabs} value={1} />);
  screen.rerender(<Menu items={tabs} value={0} />);
  expect(screen.getByRole('menuitem', { name: 'Orders', selected: true })).toBeTruthy();
});

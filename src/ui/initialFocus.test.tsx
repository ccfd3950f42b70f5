import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef, type ReactNode } from 'react';
import { type Text, View } from 'react-native';

import { screenReader } from '../platform/screenReader';
import { InertContent } from './feedback/InertContent';
import { InitialFocus, useInitialFocusButton } from './initialFocus';
import { Touchable } from './Touchable';
import { Typography } from './Typography';

const enter = jest.spyOn(screenReader, 'focus');
const entered = () =>
  enter.mock.calls.map(
    ([view]) => (view as unknown as { props: { testID?: string } }).props.testID,
  );

const Title = ({ id }: { id: string }) => <Typography accessibilityRole="header" testID={id} />;
const Button = ({ id }: { id: string }) => <View ref={useInitialFocusButton()} testID={id} />;

const draw = (children: ReactNode, isOpen = true) => (
  <InitialFocus isOpen={isOpen}>{children}</InitialFocus>
);
const pass = () => act(() => jest.advanceTimersByTime(1000));

beforeEach(() => {
  jest.useFakeTimers();
  enter.mockClear();
});

test('each time a screen opens, its first title gets the focus once', () => {
  const page = (
    <>
      <Button id="back" />
      <Title id="coats" />
      <Title id="related" />
    </>
  );
  const { rerender } = render(draw(page, false));
  pass();
  expect(entered()).toEqual([]);
  rerender(draw(page));
  pass();
  rerender(draw([page, <Title key="late" id="late" />]));
  pass();
  expect(entered()).toEqual(['coats']);
  rerender(draw(page, false));
  rerender(draw(page));
  pass();
  expect(entered()).toEqual(['coats', 'coats']);
});

test('while the title is loading, the first button gets the focus', () => {
  const { rerender } = render(draw(<Button id="back" />));
  pass();
  rerender(draw([<Button key="back" id="back" />, <Button key="bag" id="bag" />]));
  pass();
  expect(entered()).toEqual(['back']);
  rerender(draw([<Button key="back" id="back" />, <Title key="title" id="coat" />]));
  pass();
  expect(entered()).toEqual(['back', 'coat']);
});

test('when a screen opens again, the last pressed button gets the focus if it is still there', () => {
  const renderList = (isOpen: boolean, products: string[]) => (
    <InitialFocus isOpen={isOpen}>
      <Title id="coats" />
      {products.map((id) => (
        <Touchable key={id} testID={id} onPress={() => {}} />
      ))}
    </InitialFocus>
  );
  const { rerender } = render(renderList(true, ['first', 'tenth']));
  pass();
  fireEvent.press(screen.getByTestId('tenth'));
  for (const products of [['first', 'tenth'], ['first']]) {
    rerender(renderList(false, products));
    rerender(renderList(true, products));
    pass();
  }
  expect(entered()).toEqual(['coats', 'tenth', 'coats']);
});

test('an open sheet gets the focus, and the button that opened it gets the focus afterwards', () => {
  const drawPage = (isOpen: boolean, isSheetOpen: boolean) => (
    <InitialFocus isOpen={isOpen}>
      <Title id="coat" />
      <Touchable testID="add" onPress={() => {}} />
      <InitialFocus isOpen={isSheetOpen} isSheet>
        <Title id="sizes" />
      </InitialFocus>
    </InitialFocus>
  );
  const { rerender } = render(drawPage(true, false));
  pass();
  fireEvent.press(screen.getByTestId('add'));
  for (const [isOpen, isSheetOpen] of [
    [true, true],
    [false, true],
    [true, true],
    [true, false],
  ] as const) {
    rerender(drawPage(isOpen, isSheetOpen));
    pass();
  }
  expect(entered()).toEqual(['coat', 'sizes', 'sizes', 'add']);
});

test('covered content gets the focus after the first cover, and later only after a press', () => {
  const drawPage = (isCovered: boolean) =>
    draw(
      <InertContent isInert={isCovered}>
        <Title id="checkout" />
        <Touchable testID="pay" onPress={() => {}} />
      </InertContent>,
    );
  const { rerender } = render(drawPage(true));
  pass();
  expect(entered()).toEqual([]);
  for (const isCovered of [false, true, false]) {
    rerender(drawPage(isCovered));
    pass();
  }
  expect(entered()).toEqual(['checkout']);
  fireEvent.press(screen.getByTestId('pay'));
  for (const isCovered of [true, false]) {
    rerender(drawPage(isCovered));
    pass();
  }
  expect(entered()).toEqual(['checkout', 'pay']);
});

test('a title with a ref of its own sets that ref', () => {
  const ref = createRef<Text>();
  render(draw(<Typography ref={ref} accessibilityRole="header" />));
  expect(ref.current).not.toBeNull();
});

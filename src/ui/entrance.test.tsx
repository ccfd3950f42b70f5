import { act, render } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { View } from 'react-native';

import { screenReader } from '../platform/screenReader';
import { Entrance, useEntranceButton } from './entrance';
import { Typography } from './Typography';

const enter = jest.spyOn(screenReader, 'enter');
const entered = () =>
  enter.mock.calls.map(
    ([view]) => (view as unknown as { props: { testID?: string } }).props.testID,
  );

const Title = ({ id }: { id: string }) => <Typography accessibilityRole="header" testID={id} />;
const Button = ({ id }: { id: string }) => <View ref={useEntranceButton()} testID={id} />;

const draw = (children: ReactNode, isOpen = true) => (
  <Entrance isOpen={isOpen}>{children}</Entrance>
);
const pass = () => act(() => jest.advanceTimersByTime(1000));

beforeEach(() => {
  jest.useFakeTimers();
  enter.mockClear();
});

test('the first title is entered, once for each opening', () => {
  const screen = (
    <>
      <Button id="back" />
      <Title id="coats" />
      <Title id="related" />
    </>
  );
  const { rerender } = render(draw(screen, false));
  pass();
  expect(entered()).toEqual([]);
  rerender(draw(screen));
  pass();
  rerender(draw([screen, <Title key="late" id="late" />]));
  pass();
  expect(entered()).toEqual(['coats']);
  rerender(draw(screen, false));
  rerender(draw(screen));
  pass();
  expect(entered()).toEqual(['coats', 'coats']);
});

test('a button stands for a title that is still loading', () => {
  const { rerender } = render(draw(<Button id="back" />));
  pass();
  rerender(draw([<Button key="back" id="back" />, <Button key="bag" id="bag" />]));
  pass();
  expect(entered()).toEqual(['back']);
  rerender(draw([<Button key="back" id="back" />, <Title key="title" id="coat" />]));
  pass();
  expect(entered()).toEqual(['back', 'coat']);
});

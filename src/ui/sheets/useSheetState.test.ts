import { act, renderHook } from '@testing-library/react-native';
import { useState } from 'react';

import { useSheetState } from './useSheetState';

type Step = ['owner', boolean] | ['drag' | 'settle', number] | ['tap'];

const play = async (steps: Step[]) => {
  const heard: string[] = [];
  const { result } = renderHook(() => {
    const [isOpen, setIsOpen] = useState(false);
    const sheet = useSheetState({
      isOpen,
      onOpened: () => heard.push('opened'),
      onClosed: () => {
        heard.push('closed');
        setIsOpen(false);
      },
    });
    return { ...sheet, setIsOpen };
  });
  steps.forEach(([actor, value]) =>
    act(() => {
      if (actor === 'owner') result.current.setIsOpen(value);
      if (actor === 'tap') result.current.close();
      if (actor === 'drag') result.current.handleIndexChange(value);
      if (actor === 'settle') result.current.handleSettle(value);
    }),
  );
  await act(() => jest.advanceTimersByTimeAsync(1000));
  return { heard, position: result.current.index };
};

beforeEach(() => void jest.useFakeTimers());
afterEach(() => void jest.useRealTimers());

test.each<[string, Step[], string[], number]>([
  ['the first layout calls no callback', [['settle', 0]], [], 0],
  [
    'its parent opens and closes it',
    [
      ['owner', true],
      ['settle', 1],
      ['owner', false],
      ['settle', 0],
    ],
    ['opened', 'closed'],
    0,
  ],
  [
    'a tap beside it closes it',
    [['owner', true], ['settle', 1], ['tap'], ['settle', 0]],
    ['opened', 'closed'],
    0,
  ],
  [
    'a drag closes it before it is fully open',
    [
      ['owner', true],
      ['drag', 0],
      ['settle', 0],
    ],
    ['closed'],
    0,
  ],
  [
    'its parent opens it again while it slides down after a tap',
    [['owner', true], ['settle', 1], ['tap'], ['owner', true], ['settle', 0], ['settle', 1]],
    ['opened', 'closed', 'opened'],
    1,
  ],
  ['a tap has no effect while it is closed', [['tap'], ['owner', true]], [], 1],
  [
    'its parent closes it and opens it again at once',
    [
      ['owner', true],
      ['settle', 1],
      ['owner', false],
      ['owner', true],
      ['settle', 1],
    ],
    ['opened'],
    1,
  ],
  [
    'the customer pulls it up while it is closing',
    [
      ['owner', true],
      ['settle', 1],
      ['owner', false],
      ['drag', 1],
      ['settle', 0],
    ],
    ['opened', 'closed'],
    0,
  ],
])('a sheet: %s', async (_by, steps, heard, position) => {
  expect(await play(steps)).toEqual({ heard, position });
});

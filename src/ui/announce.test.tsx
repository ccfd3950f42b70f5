import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { FormProvider, useForm } from 'react-hook-form';
import { Platform } from 'react-native';

import { record } from '../platform/record';
import { screenReader } from '../platform/screenReader';
import { announce } from './announce';
import { useAnnounceMissingChoice } from './forms/useAnnounceMissingChoice';
import { InitialFocus } from './initialFocus';
import { LiveText } from './LiveText';
import { Typography } from './Typography';

const announced = () => record.of('screenReader.announce').map(([message]) => message);
const pass = () => act(() => jest.advanceTimersByTime(1000));

// `announce` remembers which messages are still being read out, so each test starts a minute later.
let now = Date.now();
beforeEach(() => {
  now += 60_000;
  jest.useFakeTimers({ now });
  record.clear();
});
afterEach(() => jest.restoreAllMocks());

test('messages of the same moment are read out together, except duplicates and withdrawn ones', () => {
  announce('Wrong name.');
  announce('Wrong name.');
  announce('Loading')();
  announce('Wrong street.');
  pass();
  announce('Wrong name.');
  pass();
  expect(announced()).toEqual(['Wrong name.\nWrong street.', 'Wrong name.']);
});

test('a text is read out when it appears and when it changes', () => {
  const { rerender, unmount } = render(<LiveText>Refused</LiveText>);
  pass();
  rerender(<LiveText size="sm">Refused</LiveText>);
  pass();
  rerender(<LiveText>Lost</LiveText>);
  pass();
  rerender(<LiveText>Too late</LiveText>);
  unmount();
  pass();
  expect(announced()).toEqual(['Refused', 'Lost']);
});

test('a missing choice is not read out again over the next screen or sheet', async () => {
  function Choice() {
    useAnnounceMissingChoice('Payment', true);
    return null;
  }
  function Checkout({ opened }: { opened?: 'screen' | 'sheet' }) {
    const form = useForm();
    return (
      <>
        <InitialFocus isOpen={opened !== 'screen'}>
          <FormProvider {...form}>
            <Choice />
            <Typography onPress={form.handleSubmit(() => {})}>Pay</Typography>
          </FormProvider>
          <InitialFocus isOpen={opened === 'sheet'} isSheet>
            <Typography accessibilityRole="header">Cards</Typography>
          </InitialFocus>
        </InitialFocus>
        <InitialFocus isOpen={opened === 'screen'}>
          <Typography accessibilityRole="header">Bag</Typography>
        </InitialFocus>
      </>
    );
  }
  jest.spyOn(screenReader, 'focus').mockReturnValue(true);
  const { rerender } = render(<Checkout />);
  for (const opened of ['screen', 'sheet'] as const) {
    await act(async () => fireEvent.press(screen.getByText('Pay')));
    pass();
    rerender(<Checkout opened={opened} />);
    pass();
    rerender(<Checkout />);
    act(() => jest.advanceTimersByTime(5000));
  }
  expect(announced()).toEqual(['Payment, Required field.', 'Payment, Required field.']);
});

type Moment = {
  isOpen?: boolean;
  title?: string;
  message?: string;
  isSheetOpen?: boolean;
  /** A text field has the focus. */
  isTyping?: boolean;
  lasts: number;
};

let isTyping = false;

const Screen = ({ isOpen = true, isSheetOpen = false, title, message }: Moment) => (
  <InitialFocus isOpen={isOpen}>
    {title ? <Typography accessibilityRole="header">{title}</Typography> : null}
    <LiveText>{message}</LiveText>
    <InitialFocus isOpen={isSheetOpen} isSheet>
      <Typography accessibilityRole="header">Sizes</Typography>
    </InitialFocus>
  </InitialFocus>
);

const title = 'Bag';
const message = 'Already paid for.';

test.each<[string, 'ios' | 'android', Moment[], string[]]>([
  [
    'appears together with its screen',
    'ios',
    [{ title, message, lasts: 3000 }],
    ['focus', message],
  ],
  [
    'appears before the title gets the focus',
    'ios',
    [
      { title, lasts: 400 },
      { title, message, lasts: 3000 },
    ],
    ['focus', message],
  ],
  ['is on a screen without a title', 'ios', [{ message, lasts: 3000 }], [message]],
  [
    'is interrupted by a late title',
    'ios',
    [
      { message, lasts: 1000 },
      { title, message, lasts: 3000 },
    ],
    [message, 'focus', message],
  ],
  [
    'was read out before a late title appears',
    'ios',
    [
      { message, lasts: 4000 },
      { title, message, lasts: 3000 },
    ],
    [message, 'focus'],
  ],
  [
    'disappears before it is read out',
    'ios',
    [
      { title, message, lasts: 400 },
      { title, lasts: 3000 },
    ],
    ['focus'],
  ],
  [
    'waits until its screen is open again',
    'ios',
    [
      { title, message, lasts: 400 },
      { isOpen: false, title, message, lasts: 3000 },
      { title, message, lasts: 3000 },
    ],
    ['focus', message],
  ],
  [
    'is on a screen under a sheet',
    'ios',
    [{ title, message, isSheetOpen: true, lasts: 3000 }],
    ['focus'],
  ],
  [
    'waits until the sheet above its screen has closed',
    'ios',
    [
      { title, lasts: 1000 },
      { title, message, isSheetOpen: true, lasts: 3000 },
      { title, message, lasts: 3000 },
    ],
    ['focus', 'focus', message],
  ],
  [
    "Android reads out until the screen's title interrupts it",
    'android',
    [{ title, message, lasts: 3000 }],
    ['focus', message],
  ],
  [
    'Android reads out after the title',
    'android',
    [
      { title, lasts: 1000 },
      { title, message, lasts: 3000 },
    ],
    ['focus'],
  ],
  [
    'Android reads out while the customer stays in a text field',
    'android',
    [
      { title, isTyping: true, lasts: 100 },
      { title, message, isTyping: true, lasts: 3000 },
    ],
    [],
  ],
])('a message that %s', (_name, platform, moments, heard) => {
  jest.replaceProperty(Platform, 'OS', platform);
  const order: string[] = [];
  let cutOffAt = NaN;
  jest.spyOn(screenReader, 'focus').mockImplementation(() => {
    if (isTyping) return false;
    cutOffAt = Date.now();
    order.push('focus');
    return true;
  });
  jest.spyOn(screenReader, 'announce').mockImplementation((text) => {
    // TalkBack leaves out a text that it began to read less than a second ago, here right before the focus moved.
    if (platform === 'android' && Date.now() - cutOffAt < 1000) return;
    order.push(text);
  });
  const { rerender } = render(<Screen isOpen={false} lasts={0} />);
  for (const moment of moments) {
    isTyping = moment.isTyping ?? false;
    rerender(<Screen {...moment} />);
    act(() => jest.advanceTimersByTime(moment.lasts));
  }
  expect(order).toEqual(heard);
});

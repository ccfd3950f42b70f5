import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useEffect } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';

import { Variant, type ToastNotification } from '../../base/toast';
import { i18n } from '../../i18n/localeSetup';
import { record } from '../../platform/record';
import { switches } from '../../platform/switches.web';
import { InitialFocus } from '../initialFocus';
import { NotificationsKey } from './notificationChannels';
import { NotificationsProvider, useNotification, type NotificationState } from './notifications';
import { Notifications } from './NotificationsHost';

const { HOME, CART } = NotificationsKey;

const metrics = {
  frame: { x: 0, y: 0, width: 390, height: 844 },
  insets: { top: 47, bottom: 34, left: 0, right: 0 },
};

let toasts: NotificationState;

function Screen({ channel }: { channel?: NotificationsKey }) {
  const current = useNotification();
  useEffect(() => {
    toasts = current;
  });
  return channel ? <Notifications notificationsKey={channel} /> : null;
}

const app = (channel?: NotificationsKey) => (
  <SafeAreaProvider initialMetrics={metrics}>
    <NotificationsProvider>
      <Screen channel={channel} />
    </NotificationsProvider>
  </SafeAreaProvider>
);

const add = (toast: ToastNotification, channel = HOME) => {
  let id = 0;
  act(() => {
    id = toasts.addNotification(channel, toast);
  });
  return id;
};
const pass = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));
const shown = () => screen.queryAllByRole('alert').map((alert) => alert.props.children);
const haptics = () => record.of('haptics.trigger').length;

beforeEach(() => {
  jest.useFakeTimers();
  record.clear();
});

test('each toast of a channel appears when the previous one has faded out', () => {
  render(app(HOME));
  expect([add({ message: 'first' }), add({ message: 'elsewhere' }, CART)]).toEqual([1, 2]);
  expect(add({ message: 'second', haptic: false })).toBe(3);
  expect(shown()).toEqual(['first']);
  pass(3000);
  expect(shown()).toEqual(['first']);
  pass(400);
  expect(shown()).toEqual(['second']);
  expect(haptics()).toBe(1);
  pass(3400);
  expect(shown()).toEqual([]);
});

test.each([
  { place: 'two open screens', before: [false, true], after: [false, true] },
  { place: 'the screen that the customer returns to', before: [false], after: [true] },
])('a toast on $place vibrates once and is read out once', ({ before, after }) => {
  const app = (screens: boolean[]) => (
    <SafeAreaProvider initialMetrics={metrics}>
      <NotificationsProvider>
        <Screen />
        {screens.map((isInFront, index) => (
          <InitialFocus key={index} isOpen={isInFront}>
            <Notifications notificationsKey={HOME} />
          </InitialFocus>
        ))}
      </NotificationsProvider>
    </SafeAreaProvider>
  );
  render(app(before));
  add({ message: 'Added' });
  screen.rerender(app(after));
  pass(1000);
  expect(haptics()).toBe(1);
  expect(record.of('screenReader.announce')).toEqual([['Added']]);
});

test.each<[string, 'stays' | 'fades', ToastNotification]>([
  ['an error', 'stays', { message: 'm', variant: Variant.ERROR }],
  ['an error with an action', 'fades', { message: 'm', variant: Variant.ERROR, onPress: () => {} }],
  ['a confirmation without a timeout', 'stays', { message: 'm', dismissTimeout: 0 }],
  ['an info toast', 'fades', { message: 'm', variant: Variant.INFO }],
])('%s %s', (_, fate, toast) => {
  render(app(HOME));
  add(toast);
  pass(60_000);
  expect(shown()).toEqual(fate === 'stays' ? ['m'] : []);
});

test('a button without an action dismisses the toast once', () => {
  const onDismissed = jest.fn();
  render(app(HOME));
  add({ message: 'm', ctaTitle: 'Dismiss', onDismissed });
  pass(2900);
  fireEvent.press(screen.getByText('Dismiss'));
  fireEvent.press(screen.getByText('Dismiss'));
  pass(400);
  expect(shown()).toEqual([]);
  expect(onDismissed).toHaveBeenCalledTimes(1);
});

test('a button with an action does not dismiss the toast', () => {
  const onPress = jest.fn();
  render(app(HOME));
  add({ message: 'm', variant: Variant.ERROR, ctaTitle: 'Retry', onPress });
  fireEvent.press(screen.getByText('Retry'));
  expect(onPress).toHaveBeenCalledTimes(1);
  pass(500);
  expect(shown()).toEqual(['m']);
});

test('the next action removes toasts about earlier results from all channels, but no notices', () => {
  render(app(HOME));
  add({ message: 'refused', variant: Variant.ERROR });
  add({ message: 'removed', ctaTitle: 'Undo', onPress: () => {} }, CART);
  add({ message: 'offline', variant: Variant.ERROR, isNotice: true });
  act(() => toasts.dismissResultNotifications());
  expect(shown()).toEqual(['offline']);
  screen.rerender(app(CART));
  expect(shown()).toEqual([]);
});

test('a toast with `comesFirst` is shown before older ones', () => {
  render(app(HOME));
  add({ message: 'logged out', variant: Variant.ERROR });
  const id = add({ message: 'ordered', variant: Variant.ERROR, isNotice: true, comesFirst: true });
  expect(shown()).toEqual(['ordered']);
  act(() => toasts.dismissNotification(HOME, id));
  expect(shown()).toEqual(['logged out']);
});

test('toasts about a lost connection disappear when it is back, even in another language', () => {
  render(app(HOME));
  act(() => switches.set({ offline: true }));
  add({ message: 'No Internet connection.', variant: Variant.ERROR });
  add({ message: 'refused', variant: Variant.ERROR });
  expect(shown()).toEqual(['No Internet connection.']);
  act(() => i18n.changeLanguage('fr'));
  act(() => switches.set({ offline: false }));
  expect(shown()).toEqual(['refused']);
});

test('toasts wait for their screen, can be dismissed, and disappear with the screen', () => {
  render(app());
  const withdrawn = add({ message: 'withdrawn', variant: Variant.ERROR });
  add({ message: 'left behind', variant: Variant.ERROR });
  screen.rerender(app(HOME));
  expect(shown()).toEqual(['withdrawn']);
  act(() => toasts.dismissNotification(CART, withdrawn));
  expect(shown()).toEqual(['withdrawn']);
  act(() => toasts.dismissNotification(HOME, withdrawn));
  expect(shown()).toEqual(['left behind']);
  screen.rerender(app(CART));
  screen.rerender(app(HOME));
  expect(shown()).toEqual([]);
});

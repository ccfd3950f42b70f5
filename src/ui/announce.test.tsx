import { act, render } from '@testing-library/react-native';

import { record } from '../platform/record';
import { announce } from './announce';
import { LiveText } from './LiveText';

const announced = () => record.of('screenReader.announce').map(([message]) => message);
const pass = () => act(() => jest.advanceTimersByTime(1000));

beforeEach(() => {
  jest.useFakeTimers();
  record.clear();
});

test('messages of one moment are said together, each once, and without those that have gone', () => {
  announce('Wrong name.');
  announce('Wrong name.');
  announce('Loading')();
  announce('Wrong street.');
  pass();
  announce('Wrong name.');
  pass();
  expect(announced()).toEqual(['Wrong name.\nWrong street.', 'Wrong name.']);
});

test('a text is said when it appears and when it changes', () => {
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

import { act, render, screen } from '@testing-library/react-native';
import { FormProvider, useForm } from 'react-hook-form';
import { Platform, TextInput } from 'react-native';

import { InitialFocus } from '../initialFocus';
import { TextField } from './TextField';

const Page = ({ isSheet }: { isSheet: boolean }) => (
  <InitialFocus isOpen isSheet={isSheet}>
    <FormProvider {...useForm()}>
      <TextField name="code" label="Code" autoFocus />
    </FormProvider>
  </InitialFocus>
);

afterEach(() => jest.restoreAllMocks());

test.each([
  ['android', 'a screen', true],
  ['android', 'a sheet', false],
  ['ios', 'a sheet', true],
] as const)('on %s, a field in %s gets the focus at once: %s', (os, place, isAtOnce) => {
  jest.useFakeTimers();
  jest.replaceProperty(Platform, 'OS', os);
  render(<Page isSheet={place === 'a sheet'} />);
  const input = screen.UNSAFE_getByType(TextInput);
  expect(input.props.autoFocus).toBe(isAtOnce);
  const focus = jest.spyOn(input.instance, 'focus');
  act(() => jest.advanceTimersByTime(500));
  expect(focus).toHaveBeenCalled();
});

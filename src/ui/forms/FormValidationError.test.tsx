import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { FormProvider, useForm } from 'react-hook-form';
import { Text } from 'react-native';

import { record } from '../../platform/record';
import { FormValidationError } from './FormValidationError';
import { TextField } from './TextField';

const judge = () => ({
  values: {},
  errors: { name: { type: 'required', message: 'Required field.' } },
});

function Form({ children }: { children: ReactNode }) {
  const methods = useForm({ resolver: judge });
  return (
    <FormProvider {...methods}>
      {children}
      <Text onPress={() => void methods.handleSubmit(() => {})()}>Save</Text>
    </FormProvider>
  );
}

const touch = async (does: () => void) => {
  await act(async () => does());
  act(() => jest.advanceTimersByTime(1000));
};
const timesSaid = () => {
  const said = record.of('screenReader.announce');
  expect(said).toEqual(said.map(() => ['First name, Required field.']));
  return said.length;
};

beforeEach(() => {
  jest.useFakeTimers();
  record.clear();
});

test('each failed submit reads out the error, even if it is the same one', async () => {
  render(
    <Form>
      <FormValidationError name="name" label="First name" />
    </Form>,
  );
  for (const presses of [1, 2, 3]) {
    await touch(() => fireEvent.press(screen.getByText('Save')));
    expect(timesSaid()).toBe(presses);
  }
});

test('an error is not read out while the customer types', async () => {
  render(
    <Form>
      <TextField name="name" label="First name" />
    </Form>,
  );
  const input = screen.getByLabelText('First name');
  const save = screen.getByText('Save');
  await touch(() => fireEvent.press(save));
  expect(timesSaid()).toBe(1);
  await touch(() => fireEvent(input, 'focus'));
  await touch(() => fireEvent.changeText(input, 'L'));
  expect(screen.getByText('Required field.')).toBeVisible();
  expect(timesSaid()).toBe(1);
  await touch(() => fireEvent.press(save));
  expect(timesSaid()).toBe(2);
  await touch(() => fireEvent.changeText(input, 'Le'));
  expect(timesSaid()).toBe(2);
  await touch(() => fireEvent(input, 'blur'));
  expect(timesSaid()).toBe(3);
});

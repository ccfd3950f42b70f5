import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { FormProvider, useForm } from 'react-hook-form';
import { Text } from 'react-native';

import { record } from '../../platform/record';
import { FormValidationError } from './FormValidationError';

const errors = { name: { type: 'required', message: 'Required field.' } };

function Form() {
  const methods = useForm({ resolver: () => ({ values: {}, errors }) });
  return (
    <FormProvider {...methods}>
      <FormValidationError name="name" label="First name" />
      <Text onPress={() => void methods.handleSubmit(() => {})()}>Save</Text>
    </FormProvider>
  );
}

test('each press that fails says why, also by the same error', async () => {
  jest.useFakeTimers();
  render(<Form />);
  for (const presses of [1, 2, 3]) {
    await act(async () => void fireEvent.press(screen.getByText('Save')));
    act(() => jest.advanceTimersByTime(1000));
    const said = Array.from({ length: presses }, () => ['First name, Required field.']);
    expect(record.of('screenReader.announce')).toEqual(said);
  }
});

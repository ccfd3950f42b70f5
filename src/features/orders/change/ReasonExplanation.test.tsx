import { fireEvent, render, screen } from '@testing-library/react-native';
import { FormProvider, useForm } from 'react-hook-form';
import { type ScrollView, View } from 'react-native';

import { AutoScrollProvider } from '../../../ui/layout/AutoScrollProvider';
import { ReasonExplanation } from './ReasonExplanation';

const scrollView = { getInnerViewRef: () => ({}) } as unknown as ScrollView;
const onPosition = jest.fn();

const Screen = () => (
  <AutoScrollProvider scrollViewRef={{ current: scrollView }}>
    <FormProvider {...useForm()}>
      <ReasonExplanation name="reason" testID="reason" isVisible onPosition={onPosition} />
    </FormProvider>
  </AutoScrollProvider>
);

test('the position of the field is the same, however far the customer has scrolled', () => {
  // The field is 500 below the top of the content, which is scrolled by 200.
  jest.spyOn(View.prototype, 'measureLayout').mockImplementation((_content, answer) => {
    answer(0, 500, 300, 145);
  });
  jest.spyOn(View.prototype, 'measureInWindow').mockImplementation((answer) => {
    answer(0, 300, 300, 145);
  });
  render(<Screen />);
  fireEvent(screen.getByTestId('reason'), 'layout', { nativeEvent: { layout: {} } });
  expect(onPosition).toHaveBeenLastCalledWith(500);
});

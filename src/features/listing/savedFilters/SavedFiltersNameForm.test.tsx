import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';

import { FeatureFlagsProvider } from '../../../base/settings/featureFlags';
import { i18n } from '../../../i18n/localeSetup';
import { appTestIDs } from '../../../ui/testIDs';
import { NotificationsProvider } from '../../../ui/toasts/notifications';
import { SavedFiltersNameForm } from './SavedFiltersNameForm';

const { nameInputBox, submitButton } = appTestIDs.SavedFiltersNameOverlay;
const metrics = {
  frame: { x: 0, y: 0, width: 390, height: 844 },
  insets: { top: 0, bottom: 0, left: 0, right: 0 },
};
const providers = ({ children }: { children: ReactNode }) => (
  <SafeAreaProvider initialMetrics={metrics}>
    <FeatureFlagsProvider>
      <NotificationsProvider>{children}</NotificationsProvider>
    </FeatureFlagsProvider>
  </SafeAreaProvider>
);

const waysToSubmit = {
  'the button': () => fireEvent.press(screen.getByTestId(submitButton)),
  'the keyboard': () => fireEvent(screen.getByTestId(nameInputBox), 'submitEditing'),
};

describe.each(Object.entries(waysToSubmit))('with %s', (_way, submit) => {
  test.each<[string | undefined, string | undefined, string | undefined]>([
    [undefined, undefined, undefined],
    ['  Summer ', 'Summer', undefined],
    ['   ', '', undefined],
    ['summer blue', 'summer blue', undefined],
    [' Summer Blue', undefined, 'Filter name already exists.'],
    ['Été \u0007', undefined, 'Invalid characters entered.'],
  ])('%j gives the name %j', async (typed, saved, refusal) => {
    const onSubmit = jest.fn();
    render(
      <SavedFiltersNameForm
        nameHint="Acme, Navy"
        existingNames={['Summer Blue']}
        onSubmit={onSubmit}
      />,
      { wrapper: providers },
    );
    if (typed !== undefined) fireEvent.changeText(screen.getByTestId(nameInputBox), typed);
    submit();
    if (refusal) {
      expect(await screen.findByText(refusal)).toBeTruthy();
      expect(onSubmit).not.toHaveBeenCalled();
    } else {
      await waitFor(() => expect(onSubmit).toHaveBeenCalledWith({ name: saved }));
    }
  });
});

test('a visible error message changes with the language', async () => {
  render(<SavedFiltersNameForm nameHint="" existingNames={['Summer']} onSubmit={() => {}} />, {
    wrapper: providers,
  });
  fireEvent.changeText(screen.getByTestId(nameInputBox), 'Summer');
  expect(await screen.findByText('Filter name already exists.')).toBeTruthy();
  act(() => i18n.changeLanguage('fr'));
  expect(await screen.findByText('Ce nom de filtre existe déjà.')).toBeTruthy();
  act(() => i18n.changeLanguage('en'));
});

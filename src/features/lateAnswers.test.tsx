import { NavigationRouteContext } from '@react-navigation/native';
import { renderHook, waitFor } from '@testing-library/react-native/pure';
import type { PropsWithChildren } from 'react';

import { createSessionToken } from '../../local/commerce/sessionToken';
import { openTestShop, storeLogin } from '../../local/testShop';
import { useConnection } from '../base/useConnection';
import { ERoute } from '../navigation/routes';
import { useCustomer } from '../state/customer';
import { TestNavigation } from '../state/testNavigation';
import { TestProviders } from '../state/testProviders';
import { useNotification } from '../ui/toasts/notifications';
import { useResetPassword } from './account/forms/useResetPassword';
import { useLoginForm } from './account/login/useLoginForm';
import { useRegisterForm } from './account/register/useRegisterForm';
import {
  useCreateAddress,
  useDeleteAddressV2,
  useUpdateAddressV2,
} from './addresses/addressChanges';
import { SavedFiltersProvider } from './listing/savedFilters';
import { useCancelOrder } from './orders/change/useCancelOrder';
import { usePutOrderOnHold } from './orders/change/usePutOrderOnHold';

const shop = openTestShop();

const mina = 'mina@korvel.example';
const theo = { customerId: '1002', email: 'theo@korvel.example' };
const address = {
  ...{ firstName: 'Mina', lastName: 'Okafor', address1: '12 Pier Road', phone: '5145550100' },
  ...{ city: 'Montreal', countryCode: 'ca', stateCode: 'QC', postCode: 'H2Y 1C6' },
};

let isInFront = true;
/** The effects of the answer on the screen, such as "goes back". */
let acts: string[] = [];
const note = (act: string) => () => void acts.push(act);
const navigation = {
  isFocused: () => isInFront,
  goBack: note('goes back'),
};

const Screen = ({ children }: PropsWithChildren) => (
  <TestProviders>
    <SavedFiltersProvider>
      <NavigationRouteContext.Provider value={{ key: 'form', name: ERoute.LOGIN_REGISTER }}>
        <TestNavigation navigation={navigation}>{children}</TestNavigation>
      </NavigationRouteContext.Provider>
    </SavedFiltersProvider>
  </TestProviders>
);

const useForms = () => {
  const order = {
    orderName: '#K700002',
    onSuccess: (_status: string, isStillOnScreen: boolean) =>
      note(isStillOnScreen ? 'shows the order' : 'tells')(),
  };
  return {
    isConnected: useConnection(),
    customer: useCustomer(),
    messages: Object.values(useNotification().notifications).flat(),
    ...useCreateAddress({ onSuccess: note('chooses') }),
    ...useUpdateAddressV2({ onSuccess: note('chooses') }),
    ...useDeleteAddressV2({ onSuccess: note('lets go') }),
    ...useCancelOrder(order),
    ...usePutOrderOnHold(order),
    login: useLoginForm({}).handleSubmit,
    register: useRegisterForm({}).handleSubmit,
    resetPassword: useResetPassword(note('opens the login')).handleSubmit,
  };
};
type Forms = ReturnType<typeof useForms>;

type Row = {
  operation: string;
  press: (forms: Forms) => unknown;
  /** Sent by a guest, such as a login. */
  isOfGuest?: boolean;
  /** The effects that the answer still has if the customer has left the screen. */
  away?: string[];
};

const firstAddress = ({ customer }: Forms) => {
  const saved = customer.listAddress?.collection?.[0];
  if (!saved) throw new Error('She has no address');
  return saved;
};

const changes: Row[] = [
  { operation: 'createAddress', press: ({ addAddress }) => addAddress(address) },
  {
    operation: 'updateAddress',
    press: (forms) => forms.updateAddress(firstAddress(forms).id, address),
  },
  { operation: 'deleteAddress', press: (forms) => forms.deleteAddress(firstAddress(forms).id) },
  {
    operation: 'CancelOrderById',
    press: ({ handleCancelOrder }) => handleCancelOrder('700002', 751),
    away: ['tells'],
  },
  {
    operation: 'putOrderOnHoldById',
    press: ({ handlePutOrderOnHold }) => handlePutOrderOnHold('700002', 4, 'By Friday'),
    away: ['tells'],
  },
  {
    operation: 'login',
    press: ({ login }) => login({ email: mina, password: 'Mina-2026' }),
    isOfGuest: true,
  },
  {
    operation: 'register',
    press: ({ register }) =>
      register({ email: 'ines@korvel.example', password: 'secret1', gender: 'none' }),
    isOfGuest: true,
  },
  {
    operation: 'resetPassword',
    press: ({ resetPassword }) => resetPassword({ email: mina }),
    isOfGuest: true,
  },
];

/** Sends the request, and holds its answer back until `event` has run. */
async function answerAfter(
  { operation, press, isOfGuest }: Row,
  event: (forms: Forms) => unknown,
  answer: object = {},
) {
  if (!isOfGuest) await storeLogin(mina);
  const { result, unmount } = renderHook(useForms, { wrapper: Screen });
  await waitFor(() => expect(result.current?.isConnected).toBe(true));
  await waitFor(() =>
    expect(Boolean(result.current.customer.listAddress)).toBe(Boolean(!isOfGuest)),
  );
  [isInFront, acts] = [true, []];
  await shop.answerNext({ operation, held: 'answer', ...answer });
  const answered = press(result.current);
  await waitFor(async () => expect(await shop.requests(operation)).toHaveLength(1));
  await event(result.current);
  const { customerId } = result.current.customer;
  await shop.release(operation);
  await answered;
  return { forms: () => result.current, customerId, unmount };
}

describe.each(changes)('the answer to "$operation"', (row) => {
  test('has its effect if the customer is still on the screen', async () => {
    const { unmount } = await answerAfter(row, () => {});
    await waitFor(() => expect(acts).toHaveLength(1));
    unmount();
  });

  test('opens and selects nothing if the customer has left the screen', async () => {
    const { forms, customerId, unmount } = await answerAfter(row, () => {
      isInFront = false;
    });
    expect(acts).toEqual(row.away ?? []);
    expect(forms()).toMatchObject({ messages: [], customer: { customerId } });
    unmount();
  });

  test('has no effect for the next customer, even on the same screen', async () => {
    const { token } = createSessionToken(1002, theo.email, Date.now());
    const { forms, unmount } = await answerAfter(row, async ({ customer }) => {
      if (!row.isOfGuest) await customer.handleLogout();
      customer.setLoginData({ ...theo, token });
    });
    expect(acts).toEqual([]);
    expect(forms()).toMatchObject({ messages: [], customer: { customerId: 1002 } });
    unmount();
  });
});

test('a customer who has left the screen still sees what was refused', async () => {
  const refusal = { message: 'No', errorType: 'BadRequest' };
  const { forms, unmount } = await answerAfter(
    { operation: 'createAddress', press: ({ addAddress }) => addAddress(address) },
    () => {
      isInFront = false;
    },
    { refusal },
  );
  await waitFor(() =>
    expect(forms().messages).toMatchObject([
      { message: 'Add new address, 12 Pier Road: Something went wrong. Try again.' },
    ]),
  );
  unmount();
});

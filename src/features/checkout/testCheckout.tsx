import { act, renderHook, waitFor } from '@testing-library/react-native/pure';
import { useEffect, useState, type ReactNode } from 'react';

import { ENativeEvent } from '../../base/nativeEventNames';
import { ELocalStorageKey } from '../../base/storage/storageKeys';
import { persistStoredKey } from '../../base/storage/storedState';
import { changeAppState } from '../../base/testAppState';
import { useNativeEvent } from '../../base/useNativeEvent';
import { recordNavigation } from '../../navigation/testNavigationRecorder';
import { keyValueStore } from '../../platform/keyValueStore';
import { nativeEvents } from '../../platform/nativeEvents';
import { switches } from '../../platform/switches.web';
import { session } from '../../session/session';
import { useCustomer } from '../../state/customer';
import { useStorage } from '../../state/storage';
import { TestProviders } from '../../state/testProviders';
import { AppReviewProvider } from '../../telemetry/appReview';
import { CrashlyticsProvider } from '../../telemetry/crashHistory';
import { EngagementProvider } from '../../telemetry/engagementTime';
import { useNotification } from '../../ui/toasts/notifications';
import { readCart } from '../bag/cartRequests';
import type { AddCreditCardFormValues } from '../payments/addCreditCardFormValues';
import { paymentFlows } from '../payments/checkoutPaymentMethods';
import { DraftOrderProvider, useCheckout, useCheckoutLoader } from './checkout';
import type { ScreenCheckout } from './checkoutState';
import { CheckoutTimeProvider } from './checkoutTime';
import { changeStartedPayments, loadStartedPayments, markPaymentsRead } from './startedPayments';
import { useUnreadPayment } from './useUnreadPayment';

/** The checkout inside all providers that it needs. */
export const TestCheckout = ({ children }: { children: ReactNode }) => (
  <CrashlyticsProvider>
    <EngagementProvider>
      <AppReviewProvider>
        <TestProviders>
          <CheckoutTimeProvider>
            <DraftOrderProvider>{children}</DraftOrderProvider>
          </CheckoutTimeProvider>
        </TestProviders>
      </AppReviewProvider>
    </EngagementProvider>
  </CrashlyticsProvider>
);

/** Marks each price as seen. The real screen does this after a second. */
const usePriceSeen = () => {
  const { unseenPrice, setPriceSeen } = useCheckout();
  useEffect(() => {
    if (unseenPrice === undefined) return undefined;
    // Repeated, because this effect doesn't run again if the next checkout has the same price.
    const timer = setInterval(setPriceSeen, 20, unseenPrice);
    return () => clearInterval(timer);
  }, [unseenPrice, setPriceSeen]);
};

type Start = {
  token: string;
  customerId: number;
  email: string;
  country?: string;
  flags?: Record<string, unknown>;
  /** For the silent login. Without it, an expired session can't be renewed. */
  password?: string;
};

/** Starts the checkout without its screens, for a logged-in customer. */
export async function startTestCheckout({
  token,
  country = 'us',
  flags = {},
  password,
  ...customer
}: Start) {
  await keyValueStore.clear();
  session.login(token);
  await persistStoredKey(ELocalStorageKey.CUSTOMER_TOKEN, token);
  await persistStoredKey(
    ELocalStorageKey.USER_CREDENTIALS,
    password ? { email: customer.email, password } : null,
  );
  await persistStoredKey(ELocalStorageKey.CUSTOMER_ID, customer.customerId);
  await persistStoredKey(ELocalStorageKey.CUSTOMER_EMAIL, customer.email);
  await persistStoredKey(ELocalStorageKey.COUNTRY, country);
  switches.set({ flags });

  // Removes the payments of earlier tests.
  await loadStartedPayments();
  await changeStartedPayments(() => undefined);
  const { opened, openPages, closePages } = recordNavigation();
  let visitsToBag = 0;
  const bag = nativeEvents.addListener(ENativeEvent.GO_TO_CART, () => {
    visitsToBag += 1;
  });

  const { result, unmount } = renderHook(
    () => {
      const { load } = useCheckoutLoader();
      useEffect(() => void load(), [load]);
      usePriceSeen();
      const [isInBag, setIsInBag] = useState(false);
      useNativeEvent(ENativeEvent.GO_TO_CART, () => setIsInBag(true));
      useUnreadPayment(isInBag, () => {});
      const holders = { ...useCustomer(), ...useNotification(), ...useStorage() };
      const checkout = useCheckout();
      const placeOrderWithCredit = () => checkout.placeOrder(paymentFlows.card());
      return { checkout, placeOrderWithCredit, leaveBag: () => setIsInBag(false), ...holders };
    },
    { wrapper: TestCheckout },
  );
  const read = () => result.current;
  const checkout = (): ScreenCheckout => read().checkout;
  await waitFor(() => expect(read()?.listAddress).toBeDefined());
  /** The token of the bag that the shop has for this customer. An order uses it up. */
  const readBagToken = async () => {
    const facts = { token: '', customerId: read().customerId ?? 0, country, languageCode: 'en' };
    return (await readCart(facts)).token;
  };
  const priceSeen = () =>
    waitFor(() =>
      expect(checkout()).toMatchObject({ orderLoading: false, unseenPrice: undefined }),
    );

  return {
    read,
    checkout,
    waitFor,
    close() {
      unmount();
      bag.remove();
      switches.reset();
    },
    /** The screens that the app has opened, the newest last. */
    opened: () => opened,
    openPages,
    closePages,
    visitsToBag: () => visitsToBag,
    /** Sends the app to the background and back. Phones drop its connections meanwhile. */
    visitOtherApp() {
      changeAppState('background');
      changeAppState('active');
    },
    /** Waits until exactly these toasts are shown. */
    expectMessages: (messages: readonly (string | undefined)[]) =>
      waitFor(() => {
        const toasts = Object.values(read().notifications).flat();
        expect(toasts.map(({ message }) => message)).toEqual(messages);
      }),

    /** Opens the checkout with these items, and waits for the prices. */
    async open(...skus: string[]) {
      // The customer comes from the bag, and has read there how the last order ended.
      markPaymentsRead(read().customerId);
      act(() => read().leaveBag());
      const leave = checkout().openOrder({ skus, cartToken: await readBagToken() });
      const priced = { orderLoading: false, values: { draftOrderId: expect.any(String) } };
      await waitFor(() => expect(checkout()).toMatchObject(priced));
      await priceSeen();
      return leave;
    },
    /** Enters a new card, like the hosted card page or the payment provider's text field. */
    async enterCard(number = '4111111111111111') {
      await waitFor(() =>
        expect(checkout()).toMatchObject({
          paymentMethodLoaded: true,
          loadingPaymentMethods: false,
        }),
      );
      const credit = checkout().paymentMethods.find(({ name }) => name === 'credit');
      checkout().setPaymentMethod(credit);
      if (credit?.tokenizer?.name === 'stripe') {
        await checkout().setCreditCardStripePayment(cardNumbered(number));
      } else {
        checkout().setHPCICreditCardPayment(cardNumbered(number), false);
      }
    },
    /** Waits until the pay button is enabled, then presses it. */
    async pay() {
      await priceSeen();
      await read().placeOrderWithCredit();
    },
  };
}

const cardNumbered = (cardNumber: string): AddCreditCardFormValues => ({
  cardHolderName: 'Vera Castellan',
  expirationDate: { expirationMonth: '3', expirationYear: '49' },
  paymentMethodParams: { cardType: 'visa', lastDigits: '1111', cardNumber, securityCode: '123' },
});

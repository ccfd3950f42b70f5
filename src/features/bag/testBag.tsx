import type { PropsWithChildren } from 'react';

import { TestCheckout } from '../checkout/testCheckout';
import { CartProvider } from './cart';

/** Provides the bag and the contexts that it reads, for tests without screens. */
export const TestBag = ({ children }: PropsWithChildren) => (
  <TestCheckout>
    <CartProvider>{children}</CartProvider>
  </TestCheckout>
);

import { asked } from '../standIn.web';
import type { CardPayments } from './contract';

export const cardPayments: CardPayments = {
  initialise: asked('cardPayments.initialise', () => undefined),
  createCardPaymentMethod: asked('cardPayments.createCardPaymentMethod', () => ({
    paymentMethodId: 'pm_local_4242',
  })),
  authenticate: asked('cardPayments.authenticate', () => ({})),
};

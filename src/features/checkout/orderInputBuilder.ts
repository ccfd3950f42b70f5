import type {
  HostedCardInput,
  PlaceOrderAlipayInput,
  PlaceOrderApplePayInput,
  PlaceOrderBaseParams,
  PlaceOrderBillingAddress,
  PlaceOrderCreditInput,
  PlaceOrderKlarnaInput,
  PlaceOrderPayPalInput,
  StripeCardInput,
} from '../../data/commerce/generated';
import type { getOrderInputCommissionIdsV2 } from '../../telemetry/affiliate';
import { parseAddressForPlaceOrder } from './addressFormats';
import type { OrderFormValues } from './orderFormValues';

type CommissionParams = Awaited<ReturnType<typeof getOrderInputCommissionIdsV2>>;

/**
 * Builds the inputs of the mutations that place an order. Throws if an address or an Apple Pay token is
 * needed but missing.
 */
export class OrderInputBuilder {
  constructor(
    private readonly order: OrderFormValues,
    private readonly commissionParams: CommissionParams,
  ) {}

  buildBasePlaceOrderParams(): PlaceOrderBaseParams {
    const { sessionId = '', cartToken, draftOrderId = '', languageCode = '' } = this.order;
    return { ...this.commissionParams, sessionId, cartToken, draftOrderId, languageCode };
  }

  buildBillingAddress(): PlaceOrderBillingAddress {
    const address = this.order.billingAddress ?? this.order.shippingAddress;
    if (!address) throw new Error('The order has no address');
    return parseAddressForPlaceOrder(address);
  }

  buildCreditCard(): HostedCardInput | undefined {
    return this.buildCard();
  }

  buildStripe(): StripeCardInput | undefined {
    return this.buildCard();
  }

  buildFirstDataCreditOrderInput(): PlaceOrderCreditInput {
    return {
      baseParams: this.buildBasePlaceOrderParams(),
      billingAddress: this.buildBillingAddress(),
      creditCard: this.buildCreditCard(),
      paymentProcessor: this.order.paymentProcessor,
      tokenizer: this.order.tokenizer ?? 'hostedpci',
    };
  }

  buildStripeCreditOrderInput(): PlaceOrderCreditInput {
    return {
      baseParams: this.buildBasePlaceOrderParams(),
      billingAddress: this.buildBillingAddress(),
      stripe: this.buildStripe(),
      tokenizer: this.order.tokenizer ?? 'stripe',
    };
  }

  buildFirstDataApplePayOrderInput(): PlaceOrderApplePayInput {
    return { ...this.buildApplePay(), hpci: JSON.parse(this.order.token ?? '') };
  }

  buildStripeApplePayOrderInput(): PlaceOrderApplePayInput {
    return { ...this.buildApplePay(), stripe: JSON.parse(this.order.token ?? '') };
  }

  buildPayPalInput(): PlaceOrderPayPalInput {
    return { baseParams: this.buildBasePlaceOrderParams() };
  }

  buildFirstDataAlipayOrderInput(): PlaceOrderAlipayInput {
    return {
      baseParams: this.buildBasePlaceOrderParams(),
      tokenizer: this.order.tokenizer ?? '',
    };
  }

  buildStripeAlipayOrderInput(): PlaceOrderAlipayInput {
    return { ...this.buildFirstDataAlipayOrderInput(), stripe: this.buildPaymentMethod() };
  }

  buildStripeKlarnaOrderInput(): PlaceOrderKlarnaInput {
    return {
      baseParams: this.buildBasePlaceOrderParams(),
      tokenizer: this.order.tokenizer ?? '',
      stripe: this.buildPaymentMethod(),
    };
  }

  private buildPaymentMethod() {
    return { paymentMethodId: this.order.token ?? '' };
  }

  private buildApplePay() {
    return {
      baseParams: this.buildBasePlaceOrderParams(),
      billingAddress: this.buildBillingAddress(),
      tokenizer: this.order.tokenizer ?? '',
    };
  }

  private buildCard() {
    const { token, savedCardId, saveCard = false } = this.order;
    return token ? { ...JSON.parse(token), savedCardId, saveCard } : undefined;
  }
}

import { View } from 'react-native';

import { createStyles } from '../../../ui/createStyles';
import { appTestIDs } from '../../../ui/testIDs';
import { LoyaltyCheckoutSection } from '../../loyalty/LoyaltyCheckoutSection';
import { CheckoutContent } from '../content/CheckoutContent';
import { CheckoutLegalFooterContainer } from '../content/CheckoutLegalFooterContainer';
import { PromoMessage } from '../PromoMessage';
import { CheckoutDeliverySectionItem } from '../sections/CheckoutDeliverySectionItem';
import { CheckoutPaymentCVV } from '../sections/CheckoutPaymentCVV';
import { CheckoutPaymentSectionItem } from '../sections/CheckoutPaymentSectionItem';
import { CheckoutPromoCodeSectionItem } from '../sections/CheckoutPromoCodeSectionItem';
import { CheckoutShippingSectionItem } from '../sections/CheckoutShippingSectionItem';
import { useCheckoutForm } from './useCheckoutForm';

type CheckoutFormProps = {
  loyaltyPoints: number;
  onImageLoadEnded: (place: number) => void;
};

/** The content of the checkout: first the customer's choices, then the items and prices. */
export function CheckoutForm({ loyaltyPoints, onImageLoadEnded }: CheckoutFormProps) {
  const {
    shouldDisplayCouponBox,
    savedCardId,
    isSellerKnown,
    paymentSectionRef,
    shippingMethodSectionRef,
    promoMessage,
  } = useCheckoutForm();
  return (
    <>
      {promoMessage ? (
        <View testID={appTestIDs.Checkout.promoMessage} style={styles.promo}>
          <PromoMessage {...promoMessage} />
        </View>
      ) : null}
      <CheckoutShippingSectionItem />
      <View ref={shippingMethodSectionRef}>
        <CheckoutDeliverySectionItem />
      </View>
      <View ref={paymentSectionRef}>
        <CheckoutPaymentSectionItem />
      </View>
      {savedCardId ? <CheckoutPaymentCVV /> : null}
      {shouldDisplayCouponBox ? <CheckoutPromoCodeSectionItem /> : null}
      {loyaltyPoints ? <LoyaltyCheckoutSection points={loyaltyPoints} /> : null}
      <CheckoutContent onImageLoadEnded={onImageLoadEnded} />
      {isSellerKnown ? (
        <View style={styles.legal}>
          <CheckoutLegalFooterContainer />
        </View>
      ) : null}
    </>
  );
}

const styles = createStyles({
  promo: { padding: '$containerPadding', borderBottomWidth: 1, borderColor: '$dividerColor' },
  legal: { paddingVertical: '$unit * 4', borderTopWidth: 1, borderColor: '$dividerColor' },
});

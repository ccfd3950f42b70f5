/*
 * Shows whether the security code of the saved card has been entered, and opens the step that asks
 * for it. The presence of `token` in the checkout state stands for an entered code; the row draws
 * fixed dots and never shows the token itself. Without a token the children are null, so the
 * placeholder appears, in the error colour if the form reports an error for `token`.
 */
import { useFormState } from 'react-hook-form';
import { View } from 'react-native';

import { useTranslation } from '../../../i18n/useTranslation';
import { openCheckoutStep } from '../../../navigation/openCheckoutStep';
import { ERoute } from '../../../navigation/routes';
import { createStyles } from '../../../ui/createStyles';
import { Icon } from '../../../ui/Icon';
import { ESvg } from '../../../ui/icons/svgNames';
import { appTestIDs } from '../../../ui/testIDs';
import { Typography } from '../../../ui/Typography';
import { useCheckout } from '../checkout';
import { CheckoutSectionItem } from './CheckoutSectionItem';

const useCheckoutPaymentCVV = () => {
  const { form, savedCardId, savedCards, token } = useCheckout();
  const { errors } = useFormState({ control: form.control, name: 'token' });
  // The id and the brand must match on the same card: an Amex card that is saved but not selected
  // still gives three dots, a selected one gives four. While `savedCards` is undefined, so is
  // `isAmex`, which also leads to three dots.
  return {
    isAmex: savedCards?.some(({ id, brand }) => id === savedCardId && brand === 'amex'),
    hasError: Boolean(errors.token),
    isSet: Boolean(token),
    handlePress: () => openCheckoutStep(ERoute.REVERIFY_CVV),
  };
};

/** Asks for the security code of the saved card: each payment needs it again. */
export function CheckoutPaymentCVV() {
  const { t } = useTranslation();
  const { isAmex, hasError, isSet, handlePress } = useCheckoutPaymentCVV();
  const ids = appTestIDs.Checkout;
  return (
    <CheckoutSectionItem
      label={t('checkout.reverify')}
      placeholder={t('checkout.reverifyPlaceholder')}
      hasError={hasError}
      onPress={handlePress}
      testID={ids.reverifyCVVOption}
      labelTestID={ids.reverifyCVVLabel}
      iconTestId={ids.reverifyCVVIcon}
    >
      {isSet ? (
        <View style={styles.line}>
          <Icon svg={ESvg.CARD_CVV} size="lg" />
          <Typography>{isAmex ? '••••' : '•••'}</Typography>
        </View>
      ) : null}
    </CheckoutSectionItem>
  );
}

const styles = createStyles({
  line: { flexDirection: 'row', alignItems: 'center', gap: '$unit * 2' },
});

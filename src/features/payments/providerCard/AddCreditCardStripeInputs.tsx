import { View } from 'react-native';

import { Language } from '../../../i18n/languages';
import { useLanguage } from '../../../i18n/useLanguage';
import { useTranslation } from '../../../i18n/useTranslation';
import { CardField } from '../../../platform/cardField';
import { createStyles } from '../../../ui/createStyles';
import { EAddCreditCardField } from '../../../ui/forms/fieldNames';
import { WebLiveRegion } from '../../../ui/forms/FieldError';
import { FormValidationError } from '../../../ui/forms/FormValidationError';
import { TextField } from '../../../ui/forms/TextField';
import { styleVariables } from '../../../ui/styleVariables';
import { appTestIDs } from '../../../ui/testIDs';
import { Typography } from '../../../ui/Typography';
import { useAddCreditCardStripeInputs } from './useAddCreditCardStripeInputs';

const cardStyle = {
  fontFamily: 'KORVELSans-Light',
  fontSize: 14,
  textColor: styleVariables.$textColorPrimary,
  placeholderColor: styleVariables.$textColorDisabled,
  textErrorColor: styleVariables.$textColorError,
};

/** The fields for a new card if Stripe reads it. They must be inside the add-card form. */
export function AddCreditCardStripeInputs() {
  const { t } = useTranslation();
  const { languageCode } = useLanguage();
  const inputs = useAddCreditCardStripeInputs();
  const { CARD_HOLDER_NAME, STRIPE } = EAddCreditCardField;
  const cardLabel =
    languageCode === Language.en ? 'Card information' : t('addCreditCard.creditCardNumberLabel');
  return (
    <View>
      <TextField
        name={CARD_HOLDER_NAME}
        label={t('addCreditCard.cardHolderNameLabel')}
        placeholder={t('addCreditCard.cardHolderNamePlaceholder')}
        testID={appTestIDs.Checkout.paymentCardHolderNameInputBox}
        autoFocus
        autoComplete="name"
        importantForAutofill="yes"
        returnKeyType="next"
        submitBehavior="submit"
        onSubmitEditing={() => inputs.focusNextCallback(0)}
      />
      <Typography size="sm" uppercase>
        {cardLabel}
      </Typography>
      <View
        style={[
          styles.box,
          inputs.isCardFieldFocused && styles.focused,
          inputs.stripeHasError && styles.invalid,
        ]}
      >
        <CardField
          ref={(field) => inputs.inputRefCallback(0, field)}
          onCardChange={inputs.handleStripeCardChange}
          onFocus={inputs.handleStripeCardFocus}
          onBlur={inputs.handleStripeCardBlur}
          cardStyle={cardStyle}
          style={styles.field}
          testID={appTestIDs.Checkout.paymentCardStripeBox}
        />
      </View>
      <WebLiveRegion style={styles.error}>
        <FormValidationError
          name={STRIPE}
          label={cardLabel}
          displayNestedErrors={false}
          shouldFormatUppercase={false}
        />
      </WebLiveRegion>
    </View>
  );
}

const styles = createStyles({
  box: {
    height: '$unit * 8',
    marginTop: '$unit',
    marginBottom: '$unit * 4',
    paddingHorizontal: '$unit * 2',
    borderWidth: 1,
    borderColor: '$textColorDisabled',
  },
  focused: { borderColor: '$textColorPrimary' },
  invalid: { borderColor: '$textColorError' },
  field: { flex: 1 },
  error: { position: 'absolute', bottom: '$unit / 2' },
});

import { useTranslation } from '../../i18n/useTranslation';
import { createStyles } from '../../ui/createStyles';
import { Checkbox } from '../../ui/forms/Checkbox';
import { Form } from '../../ui/forms/Form';
import {
  getAddCreditCardSchema,
  getAddCreditCardStripeSchema,
} from '../../ui/forms/validationSchemas';
import { ModalWrapper } from '../../ui/ModalWrapper';
import { appTestIDs } from '../../ui/testIDs';
import { BillingAddress } from './billing/BillingAddress';
import { AddCreditCardInputs } from './hostedCard/AddCreditCardInputs';
import { useAddCreditCardScreenV2 } from './hostedCard/useAddCreditCardScreenV2';
import { AddCreditCardStripeInputs } from './providerCard/AddCreditCardStripeInputs';

/**
 * The form for a new card. The payment method's tokenizer decides whether Stripe or the hosted card page
 * reads it.
 */
export const AddCreditCardScreenV2 = () => {
  const { t } = useTranslation();
  const { selectedPaymentMethod, isStripe, isAmexSupported, handleBack, handleSubmit, ...saving } =
    useAddCreditCardScreenV2();
  const form = {
    validationMode: 'onSubmit',
    useKeyboardAvoidingView: false,
    avoidKeyboard: true,
    submitTitle: t('addCreditCard.submitTitle'),
    submitTestID: appTestIDs.Checkout.paymentAddCardButton,
    onSubmit: handleSubmit,
    style: styles.form,
  } as const;
  const sections = (
    <>
      <BillingAddress />
      {saving.isCardSavingAvailable ? (
        <Checkbox
          size="md"
          indicatorSize="md"
          uppercase={false}
          label={t('addCreditCard.saveCardDetails')}
          checked={saving.shouldSaveCard}
          onChange={saving.handleChangeShouldSaveCard}
          hitSlop={SAVE_CARD_MARGIN}
          style={styles.saveCard}
        />
      ) : null}
    </>
  );
  return (
    <ModalWrapper
      title={t('addCreditCard.navigationTitle')}
      headerProps={{ leftButton: { label: t('header.back'), onPress: handleBack } }}
    >
      {isStripe ? (
        <Form {...form} validationSchema={getAddCreditCardStripeSchema(t)}>
          <AddCreditCardStripeInputs />
          {sections}
        </Form>
      ) : (
        <Form {...form} validationSchema={getAddCreditCardSchema(t)}>
          {selectedPaymentMethod ? (
            <AddCreditCardInputs isAmexSupported={isAmexSupported} onSubmit={handleSubmit} />
          ) : null}
          {sections}
        </Form>
      )}
    </ModalWrapper>
  );
};

const SAVE_CARD_MARGIN = { top: 14, bottom: 14 };

const styles = createStyles({
  form: { paddingTop: '$unit * 2' },
  saveCard: { marginTop: '$unit * 4.5', marginBottom: '$unit * 5' },
});

import { View } from 'react-native';

import { useTranslation } from '../../i18n/useTranslation';
import { createStyles } from '../../ui/createStyles';
import { Form } from '../../ui/forms/Form';
import { getPromoCodeSchema } from '../../ui/forms/validationSchemas';
import { ModalWrapper } from '../../ui/ModalWrapper';
import { Typography } from '../../ui/Typography';
import { MessageForFailure } from './promo/MessageForFailure';
import { PromoCodeInput } from './promo/PromoCodeInput';
import { useAddPromoCodeScreen } from './promo/useAddPromoCodeScreen';

export const AddPromoCodeScreenV2 = () => {
  const { t } = useTranslation();
  const promo = useAddPromoCodeScreen();
  const { appliedManualCouponCode: appliedCode, localCouponCode } = promo;
  return (
    <ModalWrapper
      title={t('promoCode.navigationTitle')}
      headerProps={{ leftButton: { label: t('header.cancel'), onPress: promo.handleBack } }}
      loading={promo.isLoading}
      loadingLabel={promo.loadingLabel}
    >
      <Form
        validationSchema={getPromoCodeSchema(t)}
        defaultValues={{ promoCode: appliedCode ?? '' }}
        useKeyboardAvoidingView={false}
        avoidKeyboard
        submitTitle={t(appliedCode ? 'header.remove' : 'promoCode.addButtonTitle')}
        onSubmit={({ promoCode }) =>
          appliedCode ? promo.handleRemove() : promo.handleSubmit(promoCode)
        }
      >
        <View style={styles.fields}>
          <PromoCodeInput
            appliedCode={appliedCode}
            typedCode={localCouponCode}
            hasError={promo.manualCouponHasError || promo.lostAnswer !== undefined}
            onChange={promo.handleChangePromoCode}
          />
          {promo.manualCouponHasError ? <MessageForFailure code={localCouponCode} /> : null}
          {promo.lostAnswer ? (
            <Typography size="sm" accessibilityLiveRegion="polite" style={styles.error}>
              {promo.lostAnswer}
            </Typography>
          ) : null}
          {promo.localCouponHasSucceeded ? (
            <Typography size="sm" style={styles.success}>
              {t('promoCode.messageForSuccess')}
            </Typography>
          ) : null}
        </View>
      </Form>
    </ModalWrapper>
  );
};

const styles = createStyles({
  fields: { gap: '$unit' },
  error: { color: '$textColorError' },
  success: { color: '$textColorSecondary' },
});

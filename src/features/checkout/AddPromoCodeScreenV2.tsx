/*
 * Lets a customer add or remove one promo code in a modal form. The state and the handlers come
 * from `useAddPromoCodeScreen`; this code only chooses what to show for them. An applied code
 * turns the form from adding to removing, and below the input appear the reasons for a refusal, a
 * text about a lost answer, or a success message.
 */
import { View } from 'react-native';

import { RichText } from '../../i18n/RichText';
import { useTranslation } from '../../i18n/useTranslation';
import { createStyles } from '../../ui/createStyles';
import { Form } from '../../ui/forms/Form';
import { getPromoCodeSchema } from '../../ui/forms/validationSchemas';
import { LiveText } from '../../ui/LiveText';
import { ModalWrapper } from '../../ui/ModalWrapper';
import { TextLink } from '../../ui/TextLink';
import { Typography } from '../../ui/Typography';
import { useAnnouncement } from '../../ui/useAnnouncement';
import { useLocalizeLink } from '../website/useLocalizeLink';
import { ELinks } from '../website/websiteLinks';
import { PromoCodeInput } from './promo/PromoCodeInput';
import { useAddPromoCodeScreen } from './promo/useAddPromoCodeScreen';

/** Lists why the code may have been refused, with a link to the rules. */
function MessageForFailure({ code }: { code: string }) {
  const { t } = useTranslation();
  // The announcement needs plain text, so the tags that `RichText` turns into components are cut
  // out: "See <Link>the rules</Link>" becomes "See the rules".
  const text = t('promoCode.messageForFailure', { code }).replace(/<[^>]*>/g, '');
  // Announces the whole message as one text, although on the screen it consists of nested pieces
  // with a link.
  useAnnouncement(text, { isLiveRegion: true });
  const { navigateToLocalizeLink } = useLocalizeLink();
  const handlePressPromoAndCodesLink = () => navigateToLocalizeLink(ELinks.PRICE_PROTECTION);
  // `RichText` gets the same key and code as the announcement above, so what is read out and what
  // is shown can't drift apart. The names under `components` must match the tags in the
  // translation.
  return (
    <Typography size="sm" accessibilityLiveRegion="polite" style={styles.error}>
      <RichText
        messageKey="promoCode.messageForFailure"
        values={{ code }}
        components={{
          Link: (
            <TextLink
              size="sm"
              underline={false}
              onPress={handlePressPromoAndCodesLink}
              style={styles.error}
            />
          ),
          TextLink: <Typography size="sm" underline style={styles.error} />,
        }}
      />
    </Typography>
  );
}

export const AddPromoCodeScreenV2 = () => {
  const { t } = useTranslation();
  const promo = useAddPromoCodeScreen();
  // `appliedCode` is the code in force, while `localCouponCode` is the one being typed. The first
  // decides three things together: the field's default value, the button's title and the submit
  // handler. With a code they are that code, "remove" and `handleRemove`; without one, a blank
  // field, "add" and `handleSubmit`.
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
        onSubmit={appliedCode ? promo.handleRemove : promo.handleSubmit}
      >
        <View style={styles.fields}>
          <PromoCodeInput
            appliedCode={appliedCode}
            typedCode={localCouponCode}
            hasError={promo.manualCouponHasError || promo.lostAnswer !== undefined}
            onChange={promo.handleChangePromoCode}
            onSubmit={promo.handleSubmit}
          />
          {promo.manualCouponHasError ? <MessageForFailure code={localCouponCode} /> : null}
          {promo.lostAnswer ? (
            <LiveText size="sm" accessibilityLiveRegion="polite" style={styles.error}>
              {promo.lostAnswer}
            </LiveText>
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

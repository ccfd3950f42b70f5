import { View } from 'react-native';

import { useTranslation } from '../../i18n/useTranslation';
import { createStyles } from '../../ui/createStyles';
import { Icon } from '../../ui/Icon';
import { ESvg } from '../../ui/icons/svgNames';
import { useReportLayoutShifts } from '../../ui/layoutShifts';
import { ModalWrapper } from '../../ui/ModalWrapper';
import { NotificationsKey } from '../../ui/toasts/notificationChannels';
import { Typography } from '../../ui/Typography';
import { PaymentOptionRow } from './select/PaymentOptionRow';
import { useSelectPaymentScreen } from './select/useSelectPaymentScreen';

export const SelectPaymentScreen = () => {
  const { t } = useTranslation();
  const { options, loading, isMobileSecureCheckoutEnabled, handleBack, ...handlers } =
    useSelectPaymentScreen();
  useReportLayoutShifts(options.map(({ id }) => id).join());
  return (
    <ModalWrapper
      title={t('paymentMethod.navigationTitle')}
      headerProps={{ leftButton: { label: t('header.back'), onPress: handleBack } }}
      notificationsKey={NotificationsKey.SELECT_PAYMENT}
      loading={loading}
      footerContent={
        isMobileSecureCheckoutEnabled ? (
          <View style={styles.footer}>
            <Icon svg={ESvg.SECURE_CHECKOUT} size="sm" />
            <Typography size="sm" style={styles.footerText}>
              {t('paymentMethod.secureCheckout')}
            </Typography>
          </View>
        ) : null
      }
    >
      {options.map((option) => (
        <PaymentOptionRow key={`${option.type} ${option.id}`} option={option} {...handlers} />
      ))}
    </ModalWrapper>
  );
};

const styles = createStyles({
  footer: { flexDirection: 'row', alignItems: 'center', gap: '$unit' },
  footerText: { flexShrink: 1, color: '$textColorSecondary' },
});

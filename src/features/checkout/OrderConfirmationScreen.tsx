/*
 * Shows the outcome of an order under a header with a done button. `useOrderConfirmationScreen`
 * supplies the data and the handlers, and its `isDegradedSuccess` picks the body: either a short
 * header with a button for customer care, or the full `Confirmation` with the order's details. The
 * header and the room for a toast are the same in both cases.
 */
import { View } from 'react-native';

import { useTranslation } from '../../i18n/useTranslation';
import { AndroidNavigationBackground } from '../../ui/AndroidNavigationBackground';
import { Button } from '../../ui/Button';
import { createStyles } from '../../ui/createStyles';
import { Header } from '../../ui/headers/Header';
import { appTestIDs } from '../../ui/testIDs';
import { useToastHeight } from '../../ui/toasts/notifications';
import { DegradedOrderConfirmationHeader } from './confirmation/DegradedOrderConfirmationHeader';
import { useOrderConfirmationScreen } from './confirmation/useOrderConfirmationScreen';
import { Confirmation } from './Confirmation';

export const OrderConfirmationScreen = () => {
  const { t } = useTranslation();
  // The order's number, items and address are used only if `isDegradedSuccess` is false; the help
  // handler is used in both cases.
  const screen = useOrderConfirmationScreen();
  const { topRightDoneButton: testID } = appTestIDs.ConfirmationScreen;
  // A height of 0 adds no spacer, so the content then starts directly below the header.
  const covered = useToastHeight();
  return (
    <View style={styles.screen}>
      <Header
        borderless
        rightButton={{ label: t('header.done'), onPress: screen.handleBack, testID }}
      />
      {/* Moves the content below a toast, such as "Your session has expired". */}
      {covered > 0 ? <View style={{ height: covered }} /> : null}
      {screen.isDegradedSuccess ? (
        <>
          <View style={styles.degraded}>
            <DegradedOrderConfirmationHeader />
            <Button
              variant="secondary"
              title={t('checkout.contactCustomerCareTitle')}
              onPress={screen.handleHelpAndInformationLink}
            />
          </View>
          <AndroidNavigationBackground />
        </>
      ) : (
        <Confirmation
          title={t('OrderConfirmationViewController.thanksForShoppingTitle')}
          message={t('OrderConfirmationViewController.orderProcessingTitle')}
          payment={screen.payment}
          confirmationId={screen.orderId}
          confirmationIdLabel={t('checkout.orderNumber')}
          shipping={screen.shipping}
          address={screen.address}
          products={screen.products}
          pendingPoints={screen.pendingPoints}
          loyaltyFootnote={screen.loyaltyFootnote}
          secondaryButtonLabel={t('checkout.contactCustomerCareTitle')}
          onPressSecondaryButton={screen.handleHelpAndInformationLink}
        />
      )}
    </View>
  );
};

/**
 * The degraded body doesn't scroll: `flex: 1` with `space-between` keeps its header at the top and
 * its button at the bottom.
 */
const styles = createStyles({
  screen: { flex: 1, backgroundColor: '$backgroundColorDefault' },
  degraded: { flex: 1, justifyContent: 'space-between', paddingVertical: '$unit * 2' },
});

import { View } from 'react-native';

import { useTranslation } from '../../i18n/useTranslation';
import { createStyles } from '../../ui/createStyles';
import { InertContent } from '../../ui/feedback/InertContent';
import { LoadingOverlay } from '../../ui/feedback/LoadingOverlay';
import { ModalWithTitle } from '../../ui/headers/ModalWithTitle';
import { useDimensions } from '../../ui/layout/useDimensions';
import { NotificationsKey } from '../../ui/toasts/notificationChannels';
import { ReturnForm } from './details/ReturnForm';
import { ReturnRequestFooter } from './details/ReturnRequestFooter';
import { useReturnOrderDetailsScreen } from './useReturnOrderDetailsScreen';

/** Asks why the items are returned, and where the parcel is sent from. */
export const ReturnOrderDetailsScreen = () => {
  const { t } = useTranslation();
  const { headerAndStatusBarHeight: top } = useDimensions();
  const screen = useReturnOrderDetailsScreen();
  const { items, returnMethods } = screen;
  return (
    <View style={styles.screen}>
      <InertContent isInert={screen.isLoading && screen.isSending}>
        <ModalWithTitle
          title={t('returnOrderDetailsScreen.navigationTitle')}
          hideTitleOnScroll={false}
          headerProps={{
            leftButton: { label: t('header.back'), onPress: screen.handleBack },
            borderless: false,
          }}
          notificationsKey={NotificationsKey.CHECKOUT}
          footerContent={
            <View style={styles.footer}>
              <ReturnRequestFooter items={items} />
            </View>
          }
        >
          <ReturnForm items={items} returnMethods={returnMethods} />
        </ModalWithTitle>
      </InertContent>
      {screen.isLoading ? (
        // While only the return methods are loading, the back button stays visible.
        <LoadingOverlay opaque style={!screen.isSending && { top }} />
      ) : null}
    </View>
  );
};

const styles = createStyles({
  screen: { flex: 1 },
  footer: { borderTopWidth: 1, borderColor: '$dividerColor' },
});

/*
 * Shows the bag in a modal with a footer for the total and the checkout. `useBagScreen` supplies
 * the cart, the actions and a single `view`, from which `renderBody` picks the content. Loading is
 * kept apart from that choice: flags derived from `loadingCart` and `loadingActions` decide
 * whether the body is hidden, dimmed or left as it is. The same flags choose between the loading
 * overlay, the touch blocker and nothing on top.
 */
import { useNavigation } from '@react-navigation/native';
import { View } from 'react-native';

import { useTranslation } from '../../i18n/useTranslation';
import { AndroidNavigationBackground } from '../../ui/AndroidNavigationBackground';
import { createStyles, invisible } from '../../ui/createStyles';
import { TouchBlocker } from '../../ui/feedback/TouchBlocker';
import { LoadFailure } from '../../ui/feedback/LoadFailure';
import { LoadingOverlay } from '../../ui/feedback/LoadingOverlay';
import { useDelayedLoading } from '../../ui/feedback/useDelayedLoading';
import { InertContent } from '../../ui/feedback/InertContent';
import { ModalWithTitle } from '../../ui/headers/ModalWithTitle';
import { Container } from '../../ui/layout/Container';
import { useDimensions } from '../../ui/layout/useDimensions';
import { useReportLayoutShifts } from '../../ui/layoutShifts';
import { appTestIDs } from '../../ui/testIDs';
import { NotificationsKey } from '../../ui/toasts/notificationChannels';
import { Typography } from '../../ui/Typography';
import { PromoMessage } from '../checkout/PromoMessage';
import { BagFooter } from './BagFooter';
import { BagOrder } from './BagOrder';
import { BagOrderHeader } from './BagOrderHeader';
import { BagEmptyStateContainer } from './empty/BagEmptyStateContainer';
import { useBagScreen } from './useBagScreen';

const ids = appTestIDs.ShoppingBag;

export const BagScreen = () => {
  const { t } = useTranslation();
  const navigation = useNavigation();
  // The overlay and the touch blocker start below this height, so that the header with its close
  // button stays free.
  const { headerAndStatusBarHeight: top } = useDimensions();
  const bag = useBagScreen();
  const { view, cart, loadingCart, loadingActions, promoMessage } = bag;

  // Reading and changing are delayed separately because they look different: a long read hides the
  // body, a long change only dims it.
  const isReadingLong = useDelayedLoading(loadingCart);
  // In a slow change, `loadingActions` comes first: the rows stay clear under the touch blocker.
  // Once this flag follows, the rows are dimmed, the footer goes and the overlay replaces the
  // blocker.
  const isChangingLong = useDelayedLoading(loadingActions);
  // The `waiting` view counts as hidden at once, without the delay, because its body is empty
  // anyway.
  const isHidden = view === 'waiting' || isReadingLong;
  // Covers both cases. Where the two differ, as in the style of the body, `isHidden` is tested
  // second and wins over dimming.
  const isCovered = isHidden || isChangingLong;
  const hasPieces = view === 'pieces';
  useReportLayoutShifts(hasPieces ? view : '');

  const renderBody = () => {
    // There is no default case: a new view needs its own, or the body stays blank.
    switch (view) {
      case 'waiting':
        return null;
      case 'failure':
        return <LoadFailure error={bag.error} onRetry={bag.retry} />;
      case 'pieces':
        // The cart is optional here, so missing amounts become empty texts. The shipping line
        // always shows a fixed text, because the bag has no estimate for it.
        return (
          <BagOrder
            items={bag.cartItems}
            currency={cart?.currency ?? ''}
            formatTotal={cart?.formatTotal ?? ''}
            formatFinalTotal={cart?.formatFinalTotal ?? ''}
            formattedShippingValue={t('summaryBag.noShippingEstimate')}
            onPressItem={bag.handleNavigateToProduct}
            onMoveToWishlist={(item, swiped) => void bag.handleMoveItemToWishlist(item, swiped)}
            onBagImageLoaded={bag.onScreenImageLoaded}
            isSwipeActionsEnabled
            promoMessage={promoMessage}
          />
        );
      case 'suggestions':
        return <BagEmptyStateContainer promoMessage={promoMessage} />;
      case 'empty':
        return (
          <Container style={styles.empty}>
            {promoMessage ? (
              <View testID={ids.emptyBagPromoMessage}>
                <PromoMessage {...promoMessage} />
              </View>
            ) : null}
            <Typography size="sm" uppercase style={styles.emptyMessage}>
              {t('bag.emptyStateMessage')}
            </Typography>
          </Container>
        );
    }
  };

  // The footer disappears while the body is covered, so that nobody checks out with a total that
  // is about to change. The background for the Android navigation bar stays as long as there are
  // pieces. The column headings go only when the body is hidden, not when it is dimmed.
  return (
    <View style={styles.screen}>
      {hasPieces ? (
        <View>
          {isCovered ? null : (
            <BagFooter
              total={cart?.fullFormatFinalTotal ?? ''}
              onCheckout={bag.handlePressGoToCheckout}
            />
          )}
          <AndroidNavigationBackground />
        </View>
      ) : null}
      <ModalWithTitle
        headerProps={{
          leftButton: {
            label: t('header.close'),
            onPress: () => navigation.goBack(),
            testID: ids.closeButton,
          },
        }}
        title={t('bag.navigationTitle')}
        titleTestID={ids.heading}
        notificationsKey={NotificationsKey.CART}
        topContent={
          hasPieces && !isHidden ? (
            <Container style={styles.columns}>
              <BagOrderHeader count={bag.cartCount} />
            </Container>
          ) : null
        }
        avoidNavigationBar={false}
      >
        <InertContent
          isInert={isCovered}
          style={[styles.body, isCovered && (isHidden ? styles.hidden : styles.dimmed)]}
        >
          {renderBody()}
        </InertContent>
      </ModalWithTitle>
      {isCovered ? (
        <LoadingOverlay
          label={t('activityIndicator.loading')}
          testID={ids.loadingOverlay}
          style={[styles.cover, { top }]}
        />
      ) : loadingActions ? (
        // Blocks presses on the rows until the loading overlay appears, because the rows are about to change.
        <TouchBlocker style={[styles.cover, { top }]} />
      ) : null}
    </View>
  );
};

/**
 * The reversed column puts the first child at the bottom; with a normal column, the footer would
 * move to the top. `body` and `empty` both grow, so that the message for an empty bag is centred
 * in the full height.
 */
const styles = createStyles({
  // The footer comes first in the tree. Otherwise, the Tab key would reach it only after three stops for each
  // piece.
  screen: { flex: 1, flexDirection: 'column-reverse' },
  columns: { paddingVertical: '$unit * 2' },
  body: { flexGrow: 1 },
  // Hides the rows while the bag loads. They stay mounted, so that they keep their images.
  hidden: invisible,
  dimmed: { opacity: 0.1 },
  cover: { backgroundColor: 'transparent' },
  empty: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: '$unit * 4',
    paddingBottom: '$unit * 20',
  },
  emptyMessage: { textAlign: 'center' },
});

/*
 * Draws the wishlist as a grid of tiles between a header and a footer bar. State and handlers come
 * from useWishlistLandingScreen: a tap on a tile or a bar calls one of its handlers, and the
 * changed state flows back down as props. The header exists only while there are pieces to edit,
 * whereas the footer stays mounted and is merely told whether it is visible.
 */
import { useSafeAreaFrame } from 'react-native-safe-area-context';

import { padSingleDigit } from '../../base/numbers';
import { useTranslation } from '../../i18n/useTranslation';
import { ERoute } from '../../navigation/routes';
import { createStyles } from '../../ui/createStyles';
import { LoadFailure } from '../../ui/feedback/LoadFailure';
import { useDelayedLoading } from '../../ui/feedback/useDelayedLoading';
import { GridWithTitle } from '../../ui/headers/GridWithTitle';
import { useDimensions } from '../../ui/layout/useDimensions';
import { styleVariables } from '../../ui/styleVariables';
import { appTestIDs } from '../../ui/testIDs';
import { NotificationsKey } from '../../ui/toasts/notificationChannels';
import { Typography } from '../../ui/Typography';
import { useRedirectionToLoginRegisterScreen } from '../account/useRedirectionToLoginRegisterScreen';
import { WishlistFooter } from './components/WishlistFooter';
import { WishlistGridItem } from './components/WishlistGridItem';
import { WishlistHeader } from './components/WishlistHeader';
import { useWishlistLandingScreen } from './useWishlistLandingScreen';

/**
 * Each tile has half a gutter on either side, outside its width, so MARGINS has to be worked out
 * anew when this number changes.
 */
const COLUMNS = 3;
/** The part of a row that its tiles don't fill: the margins of the list, and the gutters. */
const MARGINS = styleVariables.$unit * 7;

export const WishlistLandingScreen = () => {
  const { t } = useTranslation();
  // The tiles share what the margins leave of this width. With a frame of 390 and a $unit of 5,
  // for example, each tile gets (390 - 35) / 3, about 118.3.
  const { width } = useSafeAreaFrame();
  const { mainNavBarHeight } = useDimensions();
  useRedirectionToLoginRegisterScreen(ERoute.TAB_PROFILE, {
    login_redirect: 'wishlist',
    banner: t('wishlist.loginInfo'),
  });
  const wishlist = useWishlistLandingScreen();
  const { products, isKnown, failure, isEditing, selection } = wishlist;
  // Covers loading the list as well as removing or moving pieces. Both reach the overlay only by
  // way of useDelayedLoading, so the tiles already on screen aren't covered straight away.
  const isBusy = wishlist.isWishlistLoading || wishlist.isWishlistActionsLoading;
  const isWaitingLong = useDelayedLoading(isBusy);
  // The first load skips the delay, because there is nothing to look at yet: without data or a
  // failure, the empty component renders nothing.
  const isFirstLoad = !isKnown && wishlist.isWishlistLoading;

  // `extraData` names what renderItem reads besides the item. The tiles have to be drawn again
  // when the mode or the selection changes, although `products` stays the same. In the empty
  // component, `isKnown` is checked before `failure`: a list known to be empty shows its message
  // even if a later load fails, and the retry view appears only when no list has arrived.
  return (
    <GridWithTitle
      showLoadingOverlay={isFirstLoad || isWaitingLong}
      data={products}
      numColumns={COLUMNS}
      keyExtractor={({ size }) => size.sku}
      extraData={[isEditing, selection]}
      renderItem={({ item, index }) => (
        <WishlistGridItem
          item={item}
          index={index}
          width={(width - MARGINS) / COLUMNS}
          isEditing={isEditing}
          isSelected={selection.includes(item.size.sku)}
          onSelect={wishlist.handleSelect}
          onPressAction={wishlist.handleActionsToWishlist}
          style={styles.tile}
        />
      )}
      ListEmptyComponent={
        isKnown ? (
          <Typography style={styles.empty}>{t('profile.emptyWishlistMessage')}</Typography>
        ) : failure ? (
          <LoadFailure error={failure} onRetry={wishlist.retry} style={styles.failure} />
        ) : null
      }
      title={t('profile.wishList')}
      titleTestID={appTestIDs.Wishlist.heading}
      headerProps={{
        leftButton: {
          label: t('header.back'),
          onPress: wishlist.handleBack,
          testID: appTestIDs.Wishlist.backButton,
        },
        rightButton: {
          label: t('header.bag', { items: padSingleDigit(wishlist.cartCount) }),
          onPress: wishlist.handleOpenBag,
        },
      }}
      topContent={
        products.length > 0 ? (
          <WishlistHeader
            isEditing={isEditing}
            numberItemsInWishlist={products.length}
            areAllSelected={wishlist.areAllSelected}
            onEditClick={wishlist.handleEdit}
            onSelectAllClick={wishlist.handleSelectAll}
          />
        ) : null
      }
      footerContent={
        <WishlistFooter
          visible={isEditing}
          removeFromWishlist={{
            numberItems: wishlist.selectedItems.length,
            onPress: wishlist.handleDeleteItemsFromWishlist,
          }}
          moveToCart={{
            numberItems: wishlist.selectedItemsToMoveToCart.length,
            onPress: wishlist.handleMoveItemsToCart,
          }}
        />
      }
      notificationsKey={NotificationsKey.WISHLIST}
      style={{ paddingBottom: mainNavBarHeight }}
    />
  );
};

/**
 * The margins of a tile come on top of the width it is given, which is why the width is calculated
 * after taking off MARGINS.
 */
const styles = createStyles({
  tile: { marginHorizontal: '$gridGutterHalf' },
  empty: { paddingHorizontal: '$containerPadding', paddingTop: '$unit * 4' },
  failure: { paddingTop: '$unit * 30' },
});

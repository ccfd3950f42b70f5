import { FlatList, View } from 'react-native';
import { useSafeAreaFrame } from 'react-native-safe-area-context';

import { useTranslation } from '../../../i18n/useTranslation';
import { openWishlist } from '../../../navigation/openWishlist';
import { createStyles } from '../../../ui/createStyles';
import { LoadFailure } from '../../../ui/feedback/LoadFailure';
import { LoadingIndicator } from '../../../ui/feedback/LoadingIndicator';
import { EImageVariant } from '../../../ui/images/imageVariants';
import { Container } from '../../../ui/layout/Container';
import { getImageDimensions } from '../../../ui/products/getImageDimensions';
import { ViewAll } from '../../../ui/products/ViewAll';
import { styleVariables } from '../../../ui/styleVariables';
import { appTestIDs } from '../../../ui/testIDs';
import { Typography } from '../../../ui/Typography';
import { HomeWidgetProductItem } from '../../home/HomeWidgetProductItem';
import { useWishlistState } from '../../wishlist/wishlistState';
import { ProfileSection } from '../ProfileSection';

const ids = appTestIDs.Profile;
const SHOWN_ITEMS = 9;
const VISIBLE_ITEMS = 2.5;
/** The texts below an image: designer, name, size, price and remaining stock. */
const TEXTS_HEIGHT = styleVariables.$unit * 14;
const imageVariant = EImageVariant.WISHLIST_PRODUCT_CARD;

/** The newest items of the wishlist. The heading opens the whole list. */
export function WishlistWidget() {
  const { t } = useTranslation();
  const { data, failure, retry } = useWishlistState();
  const { width: windowWidth } = useSafeAreaFrame();
  const { width, height } = getImageDimensions({
    horizontalStack: true,
    variant: imageVariant,
    visibleItems: VISIBLE_ITEMS,
    windowWidth,
  });
  // The same height before and after the items have loaded, so that nothing below moves.
  const room = { minHeight: height + TEXTS_HEIGHT };
  const items = (data?.items ?? []).flatMap((item) => item ?? []).slice(0, SHOWN_ITEMS);

  const renderBody = () => {
    if (items.length > 0) {
      return (
        <FlatList
          horizontal
          removeClippedSubviews
          showsHorizontalScrollIndicator={false}
          data={items}
          keyExtractor={({ id, size }, index) => `${id}_${size.sku}_${index}`}
          renderItem={({ item, index }) => (
            <HomeWidgetProductItem
              fullDetail
              product={item}
              productIndex={index}
              imageVariant={imageVariant}
              width={width}
              style={styles.item}
            />
          )}
          ListFooterComponent={
            items.length === SHOWN_ITEMS ? (
              <ViewAll
                label={t('profile.viewAllItems')}
                testID={ids.viewAllItemsOption}
                visibleItemsOnParent={VISIBLE_ITEMS}
                onPress={openWishlist}
              />
            ) : null
          }
          contentContainerStyle={[styles.list, room]}
        />
      );
    }
    if (data) {
      return (
        <Container>
          <Typography testID={ids.wishlistLoggedInUserText}>
            {t('profile.emptyWishlistMessage')}
          </Typography>
        </Container>
      );
    }
    return failure ? (
      <LoadFailure error={failure} onRetry={retry} />
    ) : (
      <View style={room}>
        <LoadingIndicator label={t('activityIndicator.loading')} />
      </View>
    );
  };

  return (
    <ProfileSection
      borderLess
      label={t('profile.wishList')}
      testID={ids.wishlistHeading}
      onPress={items.length > 0 ? openWishlist : undefined}
    >
      {renderBody()}
    </ProfileSection>
  );
}

const styles = createStyles({
  list: { paddingLeft: '$containerPadding' },
  item: { marginRight: '$unit' },
});

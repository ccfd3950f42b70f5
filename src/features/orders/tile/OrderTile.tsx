import { ScrollView, type StyleProp, View, type ViewStyle } from 'react-native';
import { useSafeAreaFrame } from 'react-native-safe-area-context';

import { useTranslation } from '../../../i18n/useTranslation';
import { accessibilityLabels } from '../../../ui/accessibilityLabels';
import { createStyles } from '../../../ui/createStyles';
import { CloudinaryImage } from '../../../ui/images/CloudinaryImage';
import { EImageVariant } from '../../../ui/images/imageVariants';
import { ScrollPriority } from '../../../ui/layout/ScrollPriority';
import { appTestIDs } from '../../../ui/testIDs';
import { TouchableRow } from '../../../ui/TouchableRow';
import { Typography } from '../../../ui/Typography';
import { getOrderDisplayName } from '../getOrderDisplayName';
import { isCancelledOrOnHold } from '../orderEnumerations';
import { getTileSizes } from './getTileSizes';

export type OrderTileProps = {
  status?: string | null;
  /** Some statuses have another text for returns. */
  isReturn?: boolean;
  formattedDate: string;
  formattedPrice: string;
  images: readonly string[];
  orderNumber?: string;
  returnAuthorizationNumber?: string;
  supportText?: string;
  onPress?: () => void;
  scrollViewStyle?: StyleProp<ViewStyle>;
  /** Called for each image, even if it can't be loaded. */
  onImageLoadEnd?: () => void;
};

const ids = appTestIDs.OrderTile;

/** One order or return, as wide as the screen. Customers scroll it sideways to see more images. */
export function OrderTile({
  status,
  isReturn = false,
  formattedDate,
  formattedPrice,
  images,
  orderNumber,
  returnAuthorizationNumber,
  supportText,
  onPress,
  scrollViewStyle,
  onImageLoadEnd,
}: OrderTileProps) {
  const { t } = useTranslation();
  const frame = useSafeAreaFrame();
  const { textWidth, image, imagesMargin, canScroll } = getTileSizes(frame, images.length);
  const shownStatus = getOrderDisplayName(t)(status, isReturn);
  const lines = [
    { text: formattedDate, testID: ids.date },
    { text: returnAuthorizationNumber, testID: ids.authorizationNumber },
    { text: formattedPrice, testID: ids.amount },
    { text: orderNumber, testID: ids.id },
  ];
  const row = {
    accessibilityLabel: accessibilityLabels.orderTile(
      formattedPrice,
      formattedDate || undefined,
      images.length,
      orderNumber,
      returnAuthorizationNumber,
      supportText,
    ),
    testID: ids.container(orderNumber ?? returnAuthorizationNumber ?? ''),
    style: [styles.row, { minWidth: frame.width }],
  };
  const content = (
    <>
      <View style={[styles.texts, { width: textWidth }]}>
        <Typography
          size="sm"
          uppercase
          numberOfLines={2}
          ellipsizeMode="tail"
          style={[styles.status, isCancelledOrOnHold(status) && styles.stopped]}
        >
          {shownStatus}
        </Typography>
        {lines.map(({ text, testID }) =>
          text ? (
            <Typography key={testID} testID={testID}>
              {text}
            </Typography>
          ) : null,
        )}
        {supportText ? (
          <Typography size="sm" testID={ids.supportText} style={styles.support}>
            {supportText}
          </Typography>
        ) : null}
      </View>
      <View style={[styles.images, imagesMargin]}>
        {images.map((address, place) => (
          <CloudinaryImage
            key={`${place} ${address}`}
            imgSrc={address}
            variant={EImageVariant.ORDER_HISTORY_PRODUCT_CARD}
            resizeMode="contain"
            onLoadEnd={onImageLoadEnd}
            style={image}
            testID={ids.image(place)}
          />
        ))}
      </View>
    </>
  );
  return (
    <ScrollPriority direction="horizontal" canScroll={canScroll}>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        style={[{ minWidth: frame.width }, scrollViewStyle]}
      >
        {onPress ? (
          <TouchableRow {...row} accessibilityDetails={[shownStatus]} onPress={onPress}>
            {content}
          </TouchableRow>
        ) : (
          <View {...row} accessible accessibilityRole="summary" aria-valuetext={shownStatus}>
            {content}
          </View>
        )}
      </ScrollView>
    </ScrollPriority>
  );
}

const styles = createStyles({
  row: { flexDirection: 'row' },
  texts: { flexGrow: 1, paddingHorizontal: '$containerPadding' },
  status: { marginBottom: '$unit' },
  stopped: { color: '$textColorError' },
  support: { marginTop: '$unit', color: '$textColorSecondary' },
  images: { flexDirection: 'row', justifyContent: 'flex-end', gap: '$unit' },
});

/*
 * Lays out a confirmation from top to bottom in one scrolling column: the header, a horizontal
 * carousel of the items, the number with delivery, address and instructions, the loyalty points,
 * and up to two buttons. The component keeps no state and loads nothing itself; what it shows
 * comes from props, translations and the width of the safe area frame. Several blocks disappear if
 * their prop is missing, so one layout serves both orders and returns.
 */
import { ScrollView, View } from 'react-native';
import { useSafeAreaFrame } from 'react-native-safe-area-context';

import { padSingleDigit } from '../../base/numbers';
import { useTranslation } from '../../i18n/useTranslation';
import { AndroidNavigationBackground } from '../../ui/AndroidNavigationBackground';
import { Button } from '../../ui/Button';
import { createStyles } from '../../ui/createStyles';
import { EImageVariant } from '../../ui/images/imageVariants';
import { Container } from '../../ui/layout/Container';
import { GridColumn } from '../../ui/layout/GridColumn';
import { GridRow } from '../../ui/layout/GridRow';
import { ModalScrollView } from '../../ui/layout/ModalScrollView';
import { ScrollPriority } from '../../ui/layout/ScrollPriority';
import { styleVariables } from '../../ui/styleVariables';
import { appTestIDs } from '../../ui/testIDs';
import { Typography } from '../../ui/Typography';
import { ConfirmationLoyaltySection } from './confirmation/ConfirmationLoyaltySection';
import { ConfirmationtProductItem } from './confirmation/ConfirmationtProductItem';
import { type ConfirmedItem, getFullPriceText } from './confirmation/confirmedItem';
import { type ConfirmedAddress, OrderAddressDetailsV2 } from './confirmation/OrderAddressDetailsV2';
import {
  type ConfirmedPayment,
  OrderConfirmationHeader,
} from './confirmation/OrderConfirmationHeader';

type ConfirmationProps = {
  /** True for a return. Its items have a `fullPrice` that is already formatted. */
  isReturnConfirmation?: boolean;
  title?: string;
  message?: string;
  payment?: ConfirmedPayment;
  /**
   * Undefined removes the carousel, but the line with the item count above it stays. An empty list
   * renders a carousel without items. `ScrollPriority` is told that the list can scroll from three
   * items on, as 2 > 2.4 is false and 3 > 2.4 is true.
   */
  products?: readonly ConfirmedItem[];
  confirmationId?: string;
  confirmationIdLabel?: string;
  /**
   * If this is undefined or empty, the delivery column is left out, and the number keeps its 5
   * grid columns.
   */
  shipping?: string;
  address?: ConfirmedAddress;
  instructions?: string;
  /**
   * Passed on unchanged, so 0, null and undefined all reach `ConfirmationLoyaltySection`, which is
   * rendered in each case.
   */
  pendingPoints?: number | null;
  loyaltyFootnote?: string | null;
  /**
   * The label decides whether the button exists: a handler without a label has no effect. The same
   * holds for the secondary button.
   */
  primaryButtonLabel?: string;
  onPressPrimaryButton?: () => void;
  secondaryButtonLabel?: string;
  onPressSecondaryButton?: () => void;
};

/** How many items are visible at once. The last one is cut off, to show that the list can be scrolled. */
const VISIBLE_PIECES = 2.4;
const ids = appTestIDs.ConfirmationScreen;

/** Confirms an order or a return. */
export function Confirmation({
  isReturnConfirmation = false,
  title,
  message,
  payment,
  products,
  confirmationId,
  confirmationIdLabel,
  shipping,
  address,
  instructions,
  pendingPoints,
  loyaltyFootnote,
  primaryButtonLabel,
  onPressPrimaryButton,
  secondaryButtonLabel,
  onPressSecondaryButton,
}: ConfirmationProps) {
  const { t } = useTranslation();
  // The frame changes when the device is rotated or the window is resized; the component then
  // renders again, and the items get a new width.
  const { width: frameWidth } = useSafeAreaFrame();
  // Only one side's padding is subtracted, because the carousel runs on to the right edge of the
  // screen. With a frame of 376 and a padding of 16, an item would be 360 / 2.4 = 150 wide. The
  // gaps aren't subtracted; they take their room from the third item, which is cut off.
  const width = (frameWidth - styleVariables.$containerPadding) / VISIBLE_PIECES;
  // An item's key ends with its place, since the same product at the same price can occur twice,
  // and React needs unique keys among siblings.
  return (
    <View style={styles.screen}>
      <ModalScrollView contentContainerStyle={styles.content}>
        <OrderConfirmationHeader title={title} message={message} payment={payment} />
        <View style={styles.pieces}>
          <Container>
            <Typography size="sm" uppercase>
              {t('bag.itemNumberLabel', { items: padSingleDigit(products?.length) })}
            </Typography>
          </Container>
          {products ? (
            <ScrollPriority direction="horizontal" canScroll={products.length > VISIBLE_PIECES}>
              <ScrollView
                horizontal
                nestedScrollEnabled
                showsHorizontalScrollIndicator={false}
                contentContainerStyle={styles.carousel}
                testID={ids.itemCarousel}
              >
                {products.map((product, place) => (
                  <ConfirmationtProductItem
                    key={`${product.id}_${product.displayPriceFormatted}_${place}`}
                    product={product}
                    fullPrice={getFullPriceText(product, isReturnConfirmation)}
                    imageVariant={EImageVariant.WISHLIST_PRODUCT_CARD}
                    width={width}
                    widgetIndex={place}
                    productTestID={ids.cartItem(place)}
                  />
                ))}
              </ScrollView>
            </ScrollPriority>
          ) : null}
        </View>
        <Container style={styles.information}>
          <GridRow>
            <GridColumn size={5}>
              <Typography size="sm" uppercase testID={ids.orderNumberLabel}>
                {confirmationIdLabel}
              </Typography>
              <Typography uppercase selectable testID={ids.orderNumberValue}>
                {confirmationId}
              </Typography>
            </GridColumn>
            {shipping ? (
              <GridColumn size={7}>
                <Typography size="sm" uppercase testID={ids.deliveryLabel}>
                  {t('checkout.delivery')}
                </Typography>
                <Typography testID={ids.deliveryValue}>{shipping}</Typography>
              </GridColumn>
            ) : null}
          </GridRow>
          {address ? (
            <OrderAddressDetailsV2 title={t('checkout.shipping')} address={address} />
          ) : null}
          {instructions ? (
            <View>
              <Typography size="sm" uppercase>
                {t('checkout.instructions')}
              </Typography>
              <Typography>{instructions}</Typography>
            </View>
          ) : null}
          <ConfirmationLoyaltySection
            pendingPointsText={t('OrderConfirmationViewController.loyaltyPendingPoints')}
            pendingPoints={pendingPoints}
            loyaltyFootnote={loyaltyFootnote}
          />
        </Container>
        <Container style={styles.buttons}>
          {primaryButtonLabel ? (
            <Button title={primaryButtonLabel} onPress={onPressPrimaryButton} />
          ) : null}
          {secondaryButtonLabel ? (
            <Button
              variant="secondary"
              title={secondaryButtonLabel}
              onPress={onPressSecondaryButton}
              testID={ids.customerCareLink}
            />
          ) : null}
        </Container>
      </ModalScrollView>
      <AndroidNavigationBackground />
    </View>
  );
}

/**
 * The carousel has its padding inside the scrolled content and not in a `Container`, so items can
 * slide to the screen's edges. `flexGrow` stretches short content to the full height; without it,
 * the automatic margin above the buttons would have no free space to take.
 */
const styles = createStyles({
  screen: { flex: 1 },
  content: { flexGrow: 1, gap: '$unit * 6', paddingVertical: '$unit * 2' },
  pieces: { gap: '$unit * 2' },
  carousel: { gap: '$unit', paddingHorizontal: '$containerPadding' },
  information: { gap: '$unit * 4' },
  // If the content is short, the buttons are at the bottom of the screen.
  buttons: { marginTop: 'auto', gap: '$unit' },
});

import { useNavigation } from '@react-navigation/native';
import { View } from 'react-native';

import { padSingleDigit } from '../../../base/numbers';
import { parseDraftOrderItemAsProductWithSize } from '../../../data/products/parseItemAsProductWithSize';
import { useTranslation } from '../../../i18n/useTranslation';
import { ERoute } from '../../../navigation/routes';
import { createStyles } from '../../../ui/createStyles';
import { LoadFailure } from '../../../ui/feedback/LoadFailure';
import { Container } from '../../../ui/layout/Container';
import { GridColumn } from '../../../ui/layout/GridColumn';
import { GridRow } from '../../../ui/layout/GridRow';
import { appTestIDs } from '../../../ui/testIDs';
import { TextLink } from '../../../ui/TextLink';
import { Typography } from '../../../ui/Typography';
import { BagProductTile } from '../../bag/BagProductTile';
import { BagOrderSummary } from '../BagOrderSummary';
import { useCheckout } from '../checkout';
import type { DraftOrder } from '../draftOrderTypes';
import { describeDraftFailure } from '../order/refusals';
import { CheckoutLegalNotice } from './CheckoutLegalNotice';
import { getSummaryLines } from './summaryLines';

/** Notices that the customer must see before paying, from top to bottom. */
function getImportantNotices(order: DraftOrder | undefined): string[] {
  if (!order) return [];
  const { importantNotice, shouldShowVatDutyExclusionWarning, vatDutyExclusionWarning, shipping } =
    order;
  return [
    importantNotice?.message,
    shouldShowVatDutyExclusionWarning ? vatDutyExclusionWarning : undefined,
    shipping.message,
  ].filter((message): message is string => Boolean(message));
}

function CheckoutImportantNotice() {
  const { t } = useTranslation();
  const messages = getImportantNotices(useCheckout().order);
  if (messages.length === 0) return null;
  const ids = appTestIDs.Checkout;
  return (
    <Container>
      <GridRow>
        <GridColumn size={3}>
          <Typography size="sm" uppercase testID={ids.importantNoticeLabel}>
            {t('checkout.noticeTitle')}
          </Typography>
        </GridColumn>
        <GridColumn size={9} style={styles.notices}>
          {messages.map((message, place) => (
            <Typography key={place} size="sm" testID={ids.importantNoticeText}>
              {message}
            </Typography>
          ))}
        </GridColumn>
      </GridRow>
    </Container>
  );
}

const useCheckoutContent = () => {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const { order, allItems = [], orderLoading, orderFailure, isUnpriced, getOrder } = useCheckout();
  const { legalMessage, legalLinks } = order?.legalEntity ?? {};
  return {
    checkoutItems: allItems.map(parseDraftOrderItemAsProductWithSize),
    numberOfItems: padSingleDigit(allItems.length),
    orderLoading,
    // `order` may still have the prices of another address, delivery or bag: don't show them.
    arePricesMissing: isUnpriced && (!orderLoading || orderFailure !== undefined),
    orderFailure,
    getOrder,
    sectionSummaryData: order ? getSummaryLines(order, allItems.length, t) : [],
    legalMessage: legalMessage && {
      children: legalMessage,
      components: (legalLinks ?? []).map(({ url }, place) => (
        <TextLink
          key={place}
          size="sm"
          onPress={() => navigation.navigate(ERoute.WEB_VIEW, { uri: url ?? '' })}
        />
      )),
    },
  };
};

type CheckoutContentProps = {
  /** Called with an item's index when its image has loaded or failed. */
  onImageLoadEnded: (place: number) => void;
};

/** The ordered items and their prices. */
export function CheckoutContent({ onImageLoadEnded }: CheckoutContentProps) {
  const { t } = useTranslation();
  const content = useCheckoutContent();
  const { checkoutItems, numberOfItems, sectionSummaryData, legalMessage } = content;
  const ids = appTestIDs.Checkout;
  if (content.arePricesMissing) {
    const { orderFailure: error, getOrder } = content;
    return <LoadFailure error={error} text={describeDraftFailure(error).text} onRetry={getOrder} />;
  }
  return (
    <View style={styles.content}>
      <Container>
        <GridRow>
          <GridColumn size={3}>
            <Typography size="sm" uppercase testID={ids.item}>
              {t('bag.itemNumberLabel', { items: numberOfItems })}
            </Typography>
          </GridColumn>
          <GridColumn size={6}>
            <Typography size="sm" uppercase testID={ids.description}>
              {t('bag.descriptionLabel')}
            </Typography>
          </GridColumn>
          <GridColumn size={3} style={styles.price}>
            <Typography size="sm" uppercase testID={ids.itemPrice}>
              {t('bag.priceLabel')}
            </Typography>
          </GridColumn>
        </GridRow>
      </Container>
      {sectionSummaryData.length > 0 ? (
        // While new prices load, the items stay mounted, so that they keep their place and their images.
        <Container style={styles.pieces}>
          {checkoutItems.map((item, place) => (
            <BagProductTile
              key={`${item.id}-${place}`}
              item={item}
              currentScreen={ERoute.CHECKOUT}
              onImageLoadedOrError={() => onImageLoadEnded(place)}
            />
          ))}
          <BagOrderSummary sections={sectionSummaryData} />
        </Container>
      ) : (
        <BagOrderSummary loading={content.orderLoading} sections={[]} />
      )}
      {legalMessage ? <CheckoutLegalNotice text={legalMessage} /> : null}
      <CheckoutImportantNotice />
    </View>
  );
}

const styles = createStyles({
  content: { paddingVertical: '$unit * 4', gap: '$unit * 4' },
  price: { alignItems: 'flex-end' },
  pieces: { gap: '$unit * 4' },
  notices: { gap: '$unit * 2' },
});

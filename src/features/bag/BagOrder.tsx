/*
 * Draws the rows of pieces and, below them, an optional promo message and the summary of totals.
 * The amounts arrive as formatted text, and `getSummarySections` arranges them into the sections
 * that `BagOrderSummary` shows. The actions for the rows pass through untouched to
 * `BagOrderItems`.
 */
import { View } from 'react-native';

import { useTranslation } from '../../i18n/useTranslation';
import { createStyles } from '../../ui/createStyles';
import { Container } from '../../ui/layout/Container';
import { GridColumn } from '../../ui/layout/GridColumn';
import { GridRow } from '../../ui/layout/GridRow';
import { BagOrderSummary } from '../checkout/BagOrderSummary';
import { PromoMessage, type PromoMessageProps } from '../checkout/PromoMessage';
import type { LineItem } from './lineItems';
import { getSummarySections, type SummaryInput } from './order/summarySections';
import { BagOrderItems } from './rows/BagOrderItems';
import type { RowActions } from './rows/useBagOrderItems';

/**
 * Shipping value, return fee and return flag may be left out. They then become empty texts and
 * false, so `getSummarySections` gets a value for each.
 */
type BagOrderProps = RowActions &
  Pick<SummaryInput, 'currency' | 'formatTotal' | 'formatFinalTotal' | 'taxes'> &
  Partial<
    Pick<SummaryInput, 'formattedShippingValue' | 'formattedReturnFee' | 'isOrderAReturn'>
  > & {
    items: readonly LineItem[];
    showActions?: boolean;
    /** Called with an image's source once it has loaded or failed. */
    onBagImageLoaded?: (image: string) => void;
    /**
     * Without it, its grid row isn't rendered at all, so the gap of `end` leaves no blank space
     * above the summary.
     */
    promoMessage?: PromoMessageProps;
  };

/** The pieces of a bag, an order or a return, with their totals. */
export function BagOrder({
  items,
  currency,
  formatTotal,
  formatFinalTotal,
  formattedShippingValue = '',
  formattedReturnFee = '',
  taxes,
  isOrderAReturn = false,
  showActions,
  onBagImageLoaded,
  promoMessage,
  ...actions
}: BagOrderProps) {
  const texts = useTranslation();
  // `pieces` is the number of entries in `items`, so it follows the list that is drawn and not a
  // separate count.
  const sections = getSummarySections(
    {
      pieces: items.length,
      currency,
      formatTotal,
      formatFinalTotal,
      formattedShippingValue,
      formattedReturnFee,
      taxes,
      isOrderAReturn,
    },
    texts,
  );
  return (
    <View>
      <BagOrderItems
        {...actions}
        items={items}
        showActions={showActions}
        onImageLoaded={onBagImageLoaded}
      />
      <Container style={styles.end}>
        {promoMessage ? (
          <GridRow>
            <GridColumn size={3} />
            <GridColumn size={9}>
              <PromoMessage {...promoMessage} />
            </GridColumn>
          </GridRow>
        ) : null}
        <BagOrderSummary sections={sections} />
      </Container>
    </View>
  );
}

const styles = createStyles({ end: { gap: '$unit * 4' } });

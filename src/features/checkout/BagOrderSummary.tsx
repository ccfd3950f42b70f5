import { type StyleProp, View, type ViewStyle } from 'react-native';

import { createStyles } from '../../ui/createStyles';
import { LoadingIndicator } from '../../ui/feedback/LoadingIndicator';
import { Container } from '../../ui/layout/Container';
import { GridColumn } from '../../ui/layout/GridColumn';
import { GridRow } from '../../ui/layout/GridRow';
import { Typography } from '../../ui/Typography';

/** One line of a summary. */
export type OrderSummarySection = {
  /** Translated, and unique within the summary: it is also the React key. */
  label: string;
  /** A formatted amount, or a text such as "Calculated at checkout". */
  value: string;
  labelTestID?: string;
  valueTestID?: string;
};

type BagOrderSummaryProps = {
  sections: readonly OrderSummarySection[];
  loading?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** The totals of a bag, an order or a return. */
export function BagOrderSummary({ sections, loading = false, style }: BagOrderSummaryProps) {
  if (loading) {
    return (
      <Container style={style}>
        <LoadingIndicator />
      </Container>
    );
  }
  return (
    <View style={style}>
      <GridRow>
        <GridColumn size={3} />
        <GridColumn size={9} style={styles.lines}>
          {sections.map(({ label, value, labelTestID, valueTestID }) => (
            <View key={label} style={styles.line}>
              <Typography testID={labelTestID} style={styles.label}>
                {label}
              </Typography>
              <Typography testID={valueTestID} style={styles.value}>
                {value}
              </Typography>
            </View>
          ))}
        </GridColumn>
      </GridRow>
    </View>
  );
}

const styles = createStyles({
  lines: { gap: '$unit' },
  line: { flexDirection: 'row', gap: '$unit * 2' },
  label: { flex: 1 },
  // In some languages, "Calculated at checkout" needs a second line.
  value: { flexShrink: 1, textAlign: 'right' },
});

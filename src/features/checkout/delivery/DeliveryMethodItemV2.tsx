import { createStyles } from '../../../ui/createStyles';
import { GridColumn } from '../../../ui/layout/GridColumn';
import { GridRow } from '../../../ui/layout/GridRow';
import { Touchable } from '../../../ui/Touchable';
import { Typography } from '../../../ui/Typography';
import type { DeliveryOffer } from '../draftOrderTypes';

type DeliveryMethodItemV2Props = {
  method: DeliveryOffer;
  active: boolean;
  onPress: (methodKeyName: string, price: number) => void;
};

export function DeliveryMethodItemV2({ method, active, onPress }: DeliveryMethodItemV2Props) {
  return (
    <Touchable
      accessibilityRole="radio"
      aria-checked={active}
      onPress={() => onPress(method.methodKeyName ?? '', method.price ?? 0)}
      style={styles.row}
    >
      <GridRow>
        <GridColumn size={1} style={styles.mark}>
          {active ? <Typography aria-hidden>—</Typography> : null}
        </GridColumn>
        <GridColumn size={11}>
          <Typography>{method.formattedLine1}</Typography>
          <Typography>{method.formattedLine2}</Typography>
          {method.formattedLine3 ? (
            <Typography size="sm" uppercase style={styles.note}>
              {method.formattedLine3}
            </Typography>
          ) : null}
        </GridColumn>
      </GridRow>
    </Touchable>
  );
}

const styles = createStyles({
  row: {
    paddingVertical: '$unit * 3',
    paddingHorizontal: '$containerPadding',
    borderBottomWidth: 1,
    borderColor: '$dividerColor',
  },
  mark: { alignItems: 'center' },
  note: { color: '$textColorSecondary', marginTop: '$unit' },
});

/*
 * Lays out a pressable row in twelve columns: two for the icon, nine for the children and one for
 * an optional chevron. Props it doesn't use itself go on to `Touchable`, so callers set the press
 * handler, test id and accessibility directly.
 */
import { View } from 'react-native';

import { createStyles } from '../../../ui/createStyles';
import { Icon, type IconSize } from '../../../ui/Icon';
import { ESvg } from '../../../ui/icons/svgNames';
import { GridColumn } from '../../../ui/layout/GridColumn';
import { GridRow } from '../../../ui/layout/GridRow';
import { Touchable, type TouchableProps } from '../../../ui/Touchable';

type PaymentMethodCardProps = TouchableProps & {
  icon: ESvg;
  /**
   * 'lg' if left out. 'xxl' also lowers the icon's box through `wideIcon`.
   */
  iconSize?: IconSize;
  /** Shows that the row opens another screen. */
  chevron?: boolean;
};

/** A row in the list of payment methods. */
export function PaymentMethodCard({
  icon,
  iconSize = 'lg',
  chevron = false,
  children,
  ...touchableProps
}: PaymentMethodCardProps) {
  // The row's style comes after the spread, so a `style` from the caller has no effect.
  return (
    <Touchable {...touchableProps} style={styles.row}>
      <GridRow style={styles.line}>
        <GridColumn size={2}>
          <Icon svg={icon} size={iconSize} style={iconSize === 'xxl' && styles.wideIcon} />
        </GridColumn>
        <GridColumn size={9}>{children}</GridColumn>
        <GridColumn size={1}>
          <View style={styles.end}>{chevron ? <Icon svg={ESvg.CHEVRON} size="sm" /> : null}</View>
        </GridColumn>
      </GridRow>
    </Touchable>
  );
}

/**
 * The row has a minimum height and not a fixed one, so it can grow with a second line of text.
 */
const styles = createStyles({
  row: {
    minHeight: '$unit * 12',
    paddingVertical: '$unit * 2',
    paddingHorizontal: '$containerPadding',
    justifyContent: 'center',
    borderBottomWidth: 1,
    borderColor: '$dividerColor',
  },
  line: { alignItems: 'center' },
  // Wide logos leave much of their square box empty, so its height is reduced.
  wideIcon: { height: '$unit * 5' },
  end: { alignItems: 'flex-end' },
});

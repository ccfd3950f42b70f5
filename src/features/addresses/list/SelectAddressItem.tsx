/*
 * Draws one selectable row of the address list: a mark and the address, which both call `onPress`,
 * and the status and buttons beneath. The props that this component doesn't use itself are
 * collected in `actions` and handed to `SelectAddressActions`, so a new action in
 * `AddressListItem` arrives there without a change here.
 */
import { createStyles } from '../../../ui/createStyles';
import { GridColumn } from '../../../ui/layout/GridColumn';
import { GridRow } from '../../../ui/layout/GridRow';
import { appTestIDs } from '../../../ui/testIDs';
import { Touchable } from '../../../ui/Touchable';
import { Typography } from '../../../ui/Typography';
import type { AddressListItem } from '../addressListItem';
import { AddressView } from '../AddressView';
import { hitSlops } from './hitSlops';
import { SelectAddressActions } from './SelectAddressActions';

/**
 * The phone number is blanked in a copy before the address is shown, which leaves the `address`
 * prop itself untouched. First name and street together name the address for the action buttons,
 * for example `Ana 5 Main St`.
 */
export function SelectAddressItem({
  address,
  isSelected,
  testID = appTestIDs.Address.selectAddressItem,
  onPress,
  ...actions
}: AddressListItem) {
  // The mark's test ID changes with the selection, whereas the address keeps `testID` in both
  // states.
  const { selectAddressSelectedItem, selectAddressUnselectedItem } = appTestIDs.Address;
  return (
    <GridRow style={styles.row}>
      <GridColumn size={1}>
        <Touchable
          // Hidden from screen readers, because the address beside it is a radio button that does the same.
          aria-hidden
          tabIndex={-1}
          hitSlop={hitSlops.mark}
          onPress={onPress}
          testID={isSelected ? selectAddressSelectedItem : selectAddressUnselectedItem}
          style={styles.mark}
        >
          <Typography>{isSelected ? '—' : ''}</Typography>
        </Touchable>
      </GridColumn>
      <GridColumn size={11} style={styles.content}>
        <Touchable
          accessibilityRole="radio"
          aria-checked={isSelected}
          hitSlop={hitSlops.address}
          onPress={onPress}
          testID={testID}
        >
          <AddressView address={{ ...address, phone: undefined }} />
        </Touchable>
        <SelectAddressActions {...actions} of={`${address.firstName} ${address.address1}`} />
      </GridColumn>
    </GridRow>
  );
}

const styles = createStyles({
  row: {
    marginHorizontal: 0,
    paddingVertical: '$unit * 3',
    paddingHorizontal: '$containerPadding',
    backgroundColor: '$backgroundColorDefault',
    borderBottomWidth: 1,
    borderColor: '$dividerColor',
  },
  mark: { alignItems: 'center' },
  content: { paddingLeft: '$unit * 2' },
});

/*
 * Renders the line below an address: first its status or the button that makes it the default,
 * then the buttons to edit and delete. The press handlers come from the list item and are passed
 * through unchanged, so the owner of the list decides what each one does.
 */
import { View } from 'react-native';

import { useTranslation } from '../../../i18n/useTranslation';
import { createStyles } from '../../../ui/createStyles';
import { appTestIDs } from '../../../ui/testIDs';
import { Typography } from '../../../ui/Typography';
import type { AddressListItem } from '../addressListItem';
import { hitSlops } from './hitSlops';
import { SelectAddressItemButton } from './SelectAddressItemButton';

type SelectAddressActionsProps = Omit<
  AddressListItem,
  'address' | 'isSelected' | 'onPress' | 'testID'
> & {
  /** Names the address for screen readers, which read each button without its row. */
  of: string;
};

/** The status of an address, and the buttons that change it. */
export function SelectAddressActions({
  of,
  isDefault,
  isInvalid = false,
  onSetDefaultPress,
  onEditPress,
  onDeletePress,
}: SelectAddressActionsProps) {
  const { t } = useTranslation();
  const ids = appTestIDs.Address;
  // An address with nothing to show gets no line at all, not even its top margin. One status or
  // one handler is enough to render the whole line.
  if (!isInvalid && !isDefault && !onSetDefaultPress && !onEditPress && !onDeletePress) {
    return null;
  }
  // The order sets the priority: an address that is both invalid and the default shows only the
  // error, and the button to make it the default appears only if it is neither.
  const renderStatus = () => {
    if (isInvalid) {
      return (
        <Typography size="sm" uppercase style={[styles.caption, styles.invalid]}>
          {t('selectAddress.errorIncomplete')}
        </Typography>
      );
    }
    if (isDefault) {
      return (
        <Typography size="sm" uppercase style={[styles.caption, styles.default]}>
          {t('selectAddress.default')}
        </Typography>
      );
    }
    return (
      <SelectAddressItemButton
        title={t('selectAddress.setDefault')}
        of={of}
        onPress={onSetDefaultPress}
        hitSlop={hitSlops.setDefault}
        testID={ids.selectAddressSetAsDefaultButton}
      />
    );
  };
  return (
    <View style={styles.line}>
      <View style={styles.status}>{renderStatus()}</View>
      <SelectAddressItemButton
        title={t('selectAddress.edit')}
        of={of}
        onPress={onEditPress}
        hitSlop={hitSlops.edit}
        testID={ids.selectAddressEditButton}
      />
      <SelectAddressItemButton
        title={t('selectAddress.delete')}
        of={of}
        onPress={onDeletePress}
        hitSlop={hitSlops.delete}
        testID={ids.selectAddressDeleteButton}
      />
    </View>
  );
}

/**
 * The negative margin of one `$unit` cancels the captions' padding of one `$unit`, so that their
 * text lines up with the address above.
 */
const styles = createStyles({
  line: { flexDirection: 'row', marginTop: '$unit * 2', marginHorizontal: '0 - $unit' },
  status: { flex: 1, alignItems: 'flex-start' },
  caption: { paddingHorizontal: '$unit' },
  invalid: { color: '$textColorError' },
  default: { color: '$textColorSecondary' },
});

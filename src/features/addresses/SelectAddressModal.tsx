/*
 * Lists saved addresses as a group of radio buttons, with a button in the footer to add another.
 * It holds no selection itself: each item carries the props of its row, and the caller handles
 * both navigation actions.
 */
import { View } from 'react-native';

import { useTranslation } from '../../i18n/useTranslation';
import { Button } from '../../ui/Button';
import { useReportLayoutShifts } from '../../ui/layoutShifts';
import { ModalWrapper } from '../../ui/ModalWrapper';
import { appTestIDs } from '../../ui/testIDs';
import type { AddressListItem } from './addressListItem';
import { SelectAddressItem } from './list/SelectAddressItem';

type SelectAddressModalProps = {
  title: string;
  /**
   * The address IDs must be unique, because they serve as the keys of the rows.
   */
  items: readonly AddressListItem[];
  isLoading?: boolean;
  onBackPress: () => void;
  onAddAddressPress: () => void;
};

/** A screen with the saved addresses to choose from. `items` also decides which buttons each row has. */
export function SelectAddressModal({
  title,
  items,
  isLoading = false,
  onBackPress,
  onAddAddressPress,
}: SelectAddressModalProps) {
  const { t } = useTranslation();
  const ids = appTestIDs.Address;
  // Joining the IDs gives a string that compares by content: addresses "a" and "b" give "a,b". A
  // new array with the same addresses in the same order gives an equal value, while an added,
  // removed or moved address changes it.
  useReportLayoutShifts(items.map(({ address }) => address.id).join());
  return (
    <ModalWrapper
      title={title}
      headerProps={{
        leftButton: {
          label: t('header.back'),
          onPress: onBackPress,
          testID: ids.backFromSelectionButton,
        },
      }}
      loading={isLoading}
      footerContent={
        <Button
          title={t('selectAddress.addNewAddress')}
          onPress={onAddAddressPress}
          testID={ids.addNewAddressButton}
        />
      }
    >
      <View role="radiogroup" aria-label={title}>
        {items.map((item) => (
          <SelectAddressItem key={item.address.id} {...item} />
        ))}
      </View>
    </ModalWrapper>
  );
}

import { useState } from 'react';

import { useTranslation } from '../../../i18n/useTranslation';
import { ActionList } from '../../../ui/sheets/ActionList';
import { ActionSheetOverlay } from '../../../ui/sheets/ActionSheetOverlay';
import { styleVariables } from '../../../ui/styleVariables';
import { type SortByInput, useSortByOverlay } from '../useSortByOverlay';

const HEIGHT = styleVariables.$unit * 53;

export function SortByOverlay({ isOpen, ...input }: SortByInput & { isOpen: boolean }) {
  const { t } = useTranslation();
  // Measured, because some labels take two lines on narrow phones.
  const [listHeight, setListHeight] = useState(0);
  const { defaultOrderByOptions, getIsActive, handleOptionPress } = useSortByOverlay(input);
  return (
    <ActionSheetOverlay
      label={t('productListing.sortBottomSelectorTitle')}
      isOpen={isOpen}
      onClosed={input.close}
      height={Math.max(HEIGHT, listHeight)}
    >
      <ActionList
        onHeightChange={setListHeight}
        header={t('productListing.sortBottomSelectorTitle')}
        items={defaultOrderByOptions.map((option) => ({
          label: option.label,
          selected: getIsActive(option),
          onPress: () => handleOptionPress(option),
        }))}
      />
    </ActionSheetOverlay>
  );
}

import { useState } from 'react';

import { useFeatureFlag } from '../../../base/settings/featureFlags';
import { useTranslation } from '../../../i18n/useTranslation';
import { EActionItemVariant } from '../../../ui/sheets/ActionItem';
import { ActionList } from '../../../ui/sheets/ActionList';
import { ActionSheetOverlay } from '../../../ui/sheets/ActionSheetOverlay';
import { styleVariables } from '../../../ui/styleVariables';
import { appTestIDs } from '../../../ui/testIDs';
import { PickerButton } from './PickerButton';
import { ReturnInstructions } from './ReturnInstructions';
import { detailedReasons, reasonKeys, standardReasons } from './returnReasons';

type ReasonOverlayProps = {
  /** Read by screen readers, because a return can have several items. */
  itemName: string;
  reasonId?: number;
  /** Shows an error if no reason has been chosen. */
  showHelperText: boolean;
  onChange: (reasonId: number) => void;
};

const SHEET_HEIGHT = styleVariables.$unit * 43;
const ids = appTestIDs.ReasonOverlay;

/** The reason for returning an item, and the sheet to choose it from. */
export function ReasonOverlay({
  itemName,
  reasonId,
  showHelperText,
  onChange,
}: ReasonOverlayProps) {
  const { t } = useTranslation();
  const { isReturnReasonsV2Enabled } = useFeatureFlag();
  const [isOpen, setIsOpen] = useState(false);
  const [listHeight, setListHeight] = useState(0);
  const reasons = isReturnReasonsV2Enabled ? detailedReasons : standardReasons;
  const placeholder = t('returnContent.selectReasonPlaceholder');
  const chosen = [...standardReasons, ...detailedReasons].find((reason) => reason === reasonId);
  const value = chosen && t(reasonKeys[chosen]);
  return (
    <>
      <PickerButton
        value={value}
        placeholder={placeholder}
        helperText={t('returnContent.helperReasonTitle')}
        showHelperText={showHelperText}
        accessibilityLabel={`${value ?? placeholder}, ${itemName}`}
        onPress={() => setIsOpen(true)}
        testID={ids.container}
      />
      {chosen ? <ReturnInstructions reason={chosen} /> : null}
      <ActionSheetOverlay
        label={t('reasonOverlay.selectReasonTitle')}
        isOpen={isOpen}
        onClosed={() => setIsOpen(false)}
        height={Math.max(SHEET_HEIGHT, listHeight)}
      >
        <ActionList
          onHeightChange={setListHeight}
          variant={EActionItemVariant.DENSE}
          header={t('reasonOverlay.selectReasonTitle')}
          items={reasons.map((reason, place) => ({
            label: t(reasonKeys[reason]),
            selected: reason === reasonId,
            testID: ids.option(place),
            onPress() {
              onChange(reason);
              setIsOpen(false);
            },
          }))}
        />
      </ActionSheetOverlay>
    </>
  );
}

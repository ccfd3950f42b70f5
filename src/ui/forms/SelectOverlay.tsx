import { useTranslation } from '../../i18n/useTranslation';
import { FullScreenSheet } from '../sheets/FullScreenSheet';
import type { SelectOption } from './optionSearch';
import { type RetryableError, TextSelectField } from './TextSelectField';

type SelectOverlayProps<Option extends SelectOption> = {
  isOpen: boolean;
  /**
   * Called by the "Cancel" button, and whenever the sheet has been closed. "Cancel" therefore calls it twice.
   */
  close: () => void;
  /** Called with the chosen option. Set `isOpen` to false then: the overlay doesn't close by itself. */
  onSelect: (option: Option) => void;
  options: readonly Option[];
  isLoading?: boolean;
  /** Set if the options could not be loaded. */
  failure?: RetryableError;
  title: string;
  headerTestID?: string;
  optionsTestID?: string;
  cancelButtonTestID?: string;
};

/** Lets the customer pick one of many options by typing a part of its name. */
export function SelectOverlay<Option extends SelectOption>({
  isOpen,
  close,
  onSelect,
  options,
  isLoading,
  failure,
  title,
  headerTestID,
  optionsTestID,
  cancelButtonTestID,
}: SelectOverlayProps<Option>) {
  const { t } = useTranslation();
  return (
    <FullScreenSheet
      isOpen={isOpen}
      onClosed={close}
      title={{ text: title, testID: headerTestID }}
      leftButton={{ label: t('header.cancel'), onPress: close, testID: cancelButtonTestID }}
    >
      <TextSelectField
        label={title}
        options={options}
        isLoading={isLoading}
        failure={failure}
        onSelectItem={onSelect}
        testID={optionsTestID}
        autoFocus={isOpen}
      />
    </FullScreenSheet>
  );
}

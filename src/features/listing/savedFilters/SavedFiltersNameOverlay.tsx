import { Keyboard, View } from 'react-native';

import { useTranslation } from '../../../i18n/useTranslation';
import { createStyles } from '../../../ui/createStyles';
import { useKeyboardOverlap } from '../../../ui/forms/useKeyboard';
import { Header } from '../../../ui/headers/Header';
import { useDimensions } from '../../../ui/layout/useDimensions';
import { Sheet } from '../../../ui/sheets/Sheet';
import { styleVariables } from '../../../ui/styleVariables';
import { appTestIDs } from '../../../ui/testIDs';
import { Typography } from '../../../ui/Typography';
import { SavedFiltersNameForm } from './SavedFiltersNameForm';

const FORM_HEIGHT = styleVariables.$unit * 28;

type SavedFiltersNameOverlayProps = {
  existingNames: readonly string[];
  isOpen: boolean;
  nameHint: string;
  /** Called by the buttons of the sheet, and again when the sheet has closed. */
  onClose: () => void;
  onSave: (name?: string) => void;
};

/** Asks the customer to name a set of filters. The name is optional. */
export function SavedFiltersNameOverlay({
  existingNames,
  isOpen,
  nameHint,
  onClose,
  onSave,
}: SavedFiltersNameOverlayProps) {
  const { t } = useTranslation();
  const { headerHeight, mainNavBarHeight } = useDimensions();
  const keyboardOverlap = useKeyboardOverlap();

  const close = () => {
    Keyboard.dismiss();
    onClose();
  };

  return (
    <Sheet
      label={t('filters.saveFiltersOverlayTitle')}
      isOpen={isOpen}
      onClosed={onClose}
      height={headerHeight + FORM_HEIGHT + keyboardOverlap + mainNavBarHeight}
    >
      <Header
        transparent
        borderless
        changeStatusBarStyle={false}
        leftButton={{
          label: t('header.cancel'),
          onPress: close,
          testID: appTestIDs.SavedFiltersNameOverlay.cancelButton,
        }}
        style={[styles.header, { height: headerHeight }]}
      >
        <Typography
          size="sm"
          uppercase
          accessibilityRole="header"
          testID={appTestIDs.SavedFiltersNameOverlay.title}
        >
          {t('filters.saveFiltersOverlayTitle')}
        </Typography>
      </Header>
      <View style={styles.form}>
        <SavedFiltersNameForm
          nameHint={nameHint}
          existingNames={existingNames}
          onSubmit={({ name }) => {
            onSave(name ?? undefined);
            onClose();
          }}
        />
      </View>
    </Sheet>
  );
}

const styles = createStyles({ header: { paddingTop: 0 }, form: { height: FORM_HEIGHT } });

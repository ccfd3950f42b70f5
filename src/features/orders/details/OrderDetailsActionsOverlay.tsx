/*
 * Shows a sheet with one row for each help action. Pressing a row opens its URL in the app's web
 * view and closes the sheet. The parent owns the open state and changes it through `close`.
 */
import { useNavigation } from '@react-navigation/native';

import { useTranslation } from '../../../i18n/useTranslation';
import { ERoute } from '../../../navigation/routes';
import { EActionItemVariant } from '../../../ui/sheets/ActionItem';
import { ActionList } from '../../../ui/sheets/ActionList';
import { ActionSheetOverlay } from '../../../ui/sheets/ActionSheetOverlay';
import { styleVariables } from '../../../ui/styleVariables';
import type { HelpAction } from './useHelpActions';

type OrderDetailsActionsOverlayProps = {
  isOpen: boolean;
  close: () => void;
  actions: readonly HelpAction[];
};

/**
 * A fixed height of 43 units, which doesn't follow the number of actions.
 */
const HEIGHT = styleVariables.$unit * 43;

export function OrderDetailsActionsOverlay({
  isOpen,
  close,
  actions,
}: OrderDetailsActionsOverlayProps) {
  const { t } = useTranslation();
  const navigation = useNavigation();
  return (
    <ActionSheetOverlay
      label={t('orderDetailsViewController.actionTitle')}
      isOpen={isOpen}
      height={HEIGHT}
      onClosed={close}
    >
      <ActionList
        variant={EActionItemVariant.STANDARD}
        selectable={false}
        header={t('orderDetailsViewController.actionTitle')}
        items={actions.map(({ title, url }) => ({
          label: title,
          onPress: () => {
            navigation.navigate(ERoute.WEB_VIEW, { uri: url });
            // `close` is also passed as `onClosed`, so it should tolerate being called again for
            // the same closing.
            close();
          },
        }))}
      />
    </ActionSheetOverlay>
  );
}

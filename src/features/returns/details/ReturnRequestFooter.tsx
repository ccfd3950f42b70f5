import { useFormContext, useFormState } from 'react-hook-form';
import { View } from 'react-native';

import { useTranslation } from '../../../i18n/useTranslation';
import { Button } from '../../../ui/Button';
import { createStyles } from '../../../ui/createStyles';
import { Checkbox } from '../../../ui/forms/Checkbox';
import { useAnnounceMissingChoice } from '../../../ui/forms/useAnnounceMissingChoice';
import { appTestIDs } from '../../../ui/testIDs';
import { useNotification } from '../../../ui/toasts/notifications';
import type { ReturnFormValues } from '../returnFormValues';
import type { ReturnItem } from '../returnItem';
import { useReturnContext } from '../returnRequest';

const useReturnRequestFooter = (itemsToReturn: readonly ReturnItem[]) => {
  const { dismissResultNotifications } = useNotification();
  const { handleSubmit } = useFormContext<ReturnFormValues>();
  const { errors } = useFormState<ReturnFormValues>({ name: 'returnPolicy' });
  const { requestReturn } = useReturnContext();
  return {
    invalid: Boolean(errors.returnPolicy),
    handleSubmit() {
      // Dismiss old toasts even if validation fails, because they must not cover the error.
      dismissResultNotifications();
      void handleSubmit(() => requestReturn(itemsToReturn))();
    },
  };
};

const POLICY_MARGIN = { top: 16, right: 10, bottom: 11, left: 10 };

/** The checkbox for the return policy, and the button that sends the return. */
export function ReturnRequestFooter({ items }: { items: readonly ReturnItem[] }) {
  const { t } = useTranslation();
  const { invalid, handleSubmit } = useReturnRequestFooter(items);
  const request = useReturnContext();
  const policy = t('returnOrderDetailsScreen.requestReturnCheckbox');
  useAnnounceMissingChoice(policy, invalid && !request.values.returnPolicy);
  const ids = appTestIDs.ReturnRequestFooter;
  if (request.restrictedReasonSelected) return null;
  return (
    <View style={styles.footer}>
      <Checkbox
        size="md"
        uppercase={false}
        label={policy}
        checked={request.values.returnPolicy ?? false}
        onChange={request.acknoledgeReturnPolicy}
        invalid={invalid}
        hitSlop={POLICY_MARGIN}
        testID={ids.acknowledgeReturnPolicy}
      />
      <Button
        title={t('returnOrderDetailsScreen.requestReturnButtonTitle')}
        disabled={request.loadingReturnItems}
        onPress={handleSubmit}
        testID={ids.submitButton}
      />
    </View>
  );
}

const styles = createStyles({ footer: { padding: '$containerPadding', gap: '$unit * 3' } });

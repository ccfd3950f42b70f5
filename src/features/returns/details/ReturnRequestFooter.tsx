import { type NavigationProp, useNavigation } from '@react-navigation/native';
import { useFormContext, useFormState } from 'react-hook-form';
import { View } from 'react-native';

import { useTranslation } from '../../../i18n/useTranslation';
import type { ReturnStackParams } from '../../../navigation/routeParams';
import { ERoute } from '../../../navigation/routes';
import { Button } from '../../../ui/Button';
import { createStyles } from '../../../ui/createStyles';
import { Checkbox } from '../../../ui/forms/Checkbox';
import { appTestIDs } from '../../../ui/testIDs';
import type { ReturnFormValues } from '../returnFormValues';
import type { ReturnItem } from '../returnItem';
import { useReturnContext } from '../returnRequest';

const useReturnRequestFooter = (itemsToReturn: readonly ReturnItem[]) => {
  const navigation = useNavigation<NavigationProp<ReturnStackParams>>();
  const { handleSubmit } = useFormContext<ReturnFormValues>();
  const { errors } = useFormState<ReturnFormValues>({ name: 'returnPolicy' });
  const { requestReturn } = useReturnContext();

  const send = async () => {
    // The customer has been told of a refusal, and everything stays for another try.
    const result = await requestReturn().catch(() => undefined);
    if (result) navigation.navigate(ERoute.RETURN_ORDER_CONFIRMATION, { ...result, itemsToReturn });
  };
  return { invalid: Boolean(errors.returnPolicy), handleSubmit: handleSubmit(send) };
};

/** The last word of the customer, and the button that sends the request. */
export function ReturnRequestFooter({ items }: { items: readonly ReturnItem[] }) {
  const { t } = useTranslation();
  const { invalid, handleSubmit } = useReturnRequestFooter(items);
  const request = useReturnContext();
  const ids = appTestIDs.ReturnRequestFooter;
  if (request.restrictedReasonSelected) return null;
  return (
    <View style={styles.footer}>
      <Checkbox
        size="md"
        uppercase={false}
        label={t('returnOrderDetailsScreen.requestReturnCheckbox')}
        checked={request.values.returnPolicy ?? false}
        onChange={request.acknoledgeReturnPolicy}
        invalid={invalid}
        testID={ids.acknowledgeReturnPolicy}
      />
      <Button
        title={t('returnOrderDetailsScreen.requestReturnButtonTitle')}
        disabled={request.loadingReturnItems}
        onPress={() => void handleSubmit()}
        testID={ids.submitButton}
      />
    </View>
  );
}

const styles = createStyles({ footer: { padding: '$containerPadding', gap: '$unit * 3' } });

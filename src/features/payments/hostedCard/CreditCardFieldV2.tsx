import { View } from 'react-native';

import { createStyles } from '../../../ui/createStyles';
import type { EAddCreditCardField } from '../../../ui/forms/fieldNames';
import { GridColumn } from '../../../ui/layout/GridColumn';
import { GridRow } from '../../../ui/layout/GridRow';
import { Typography } from '../../../ui/Typography';
import type { AddCreditCardFormValues } from '../addCreditCardFormValues';
import { HPCICardWebView } from './HPCICardWebView';
import { useCreditCardFieldV2 } from './useCreditCardFieldV2';

type CreditCardFieldV2Props = {
  name: EAddCreditCardField.PAYMENT_METHOD_PARAMS;
  numberLabel: string;
  cvvLabel: string;
  isAmexSupported: boolean;
  onSubmit: (values: AddCreditCardFormValues) => void;
};

const NUMBER_COLUMNS = 9.4;
const CVV_COLUMNS = 2.6;

export function CreditCardFieldV2({
  name,
  numberLabel,
  cvvLabel,
  isAmexSupported,
  onSubmit,
}: CreditCardFieldV2Props) {
  const { webviewRef, ...field } = useCreditCardFieldV2(name, onSubmit);
  const { creditCardNumberValidationError, cvvValidationError } = field;
  const hasError = Boolean(creditCardNumberValidationError ?? cvvValidationError);
  return (
    <View>
      <GridRow style={[styles.labels, hasError && styles.raised]}>
        <GridColumn size={NUMBER_COLUMNS}>
          <Typography size="sm" uppercase>
            {numberLabel}
          </Typography>
        </GridColumn>
        <GridColumn size={CVV_COLUMNS}>
          <Typography size="sm" uppercase>
            {cvvLabel}
          </Typography>
        </GridColumn>
      </GridRow>
      <HPCICardWebView ref={webviewRef} isAmexSupported={isAmexSupported} page={field} />
      <View aria-live="polite" style={styles.below}>
        {hasError ? (
          <GridRow>
            <GridColumn size={NUMBER_COLUMNS}>
              <Typography size="sm" style={styles.error}>
                {creditCardNumberValidationError}
              </Typography>
            </GridColumn>
            <GridColumn size={CVV_COLUMNS}>
              <Typography size="sm" style={styles.error}>
                {cvvValidationError}
              </Typography>
            </GridColumn>
          </GridRow>
        ) : null}
      </View>
    </View>
  );
}

const styles = createStyles({
  // Messages come and go without moving what follows.
  below: { minHeight: '$unit * 6', paddingTop: '$unit' },
  labels: { marginBottom: '$unit' },
  raised: { top: '$unit * -0.4' },
  error: { color: '$textColorError' },
});

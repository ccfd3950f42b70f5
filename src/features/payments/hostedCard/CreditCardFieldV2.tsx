/*
 * Renders the inputs for a card number and security code, which live in a hosted page inside a web
 * view, with native labels above and native error texts below. useCreditCardFieldV2 owns the
 * state: it supplies the web view's ref, the page's status and handlers, and the translated
 * errors. HPCICardWebView builds the page's HTML and passes it, together with that state, to
 * HostedWebView. The hook itself writes the card's tokens into the enclosing form, so nothing here
 * sets a form value.
 */
import { View } from 'react-native';

import { useFeatureFlag } from '../../../base/settings/featureFlags';
import { Language } from '../../../i18n/languages';
import { useLanguage } from '../../../i18n/useLanguage';
import { createStyles } from '../../../ui/createStyles';
import { WebLiveRegion, FieldError } from '../../../ui/forms/FieldError';
import type { EAddCreditCardField } from '../../../ui/forms/fieldNames';
import { GridColumn } from '../../../ui/layout/GridColumn';
import { GridRow } from '../../../ui/layout/GridRow';
import { appTestIDs } from '../../../ui/testIDs';
import { Typography } from '../../../ui/Typography';
import type { AddCreditCardFormValues } from '../addCreditCardFormValues';
import { getHPCICardPageHtml } from './getHPCICardPageHtml';
import { toHostUrl } from './hostedUrls';
import { type HostedFrameProps, HostedWebView } from './HostedWebView';
import { useCreditCardFieldV2 } from './useCreditCardFieldV2';

/**
 * Host and HTML are built together so that they agree: HostedWebView checks opened URLs against
 * the same host that the HTML uses for its iframe.
 */
const useCreditCardInput = (isAmexSupported: boolean) => {
  const { pciHostname } = useFeatureFlag();
  const { language } = useLanguage();
  const host = toHostUrl(pciHostname);
  const pageLanguage = language === Language.fr ? 'fr_CA' : 'en_CA';
  return { host, html: getHPCICardPageHtml(host, pageLanguage, isAmexSupported) };
};

type HPCICardWebViewProps = HostedFrameProps & { isAmexSupported: boolean };

/**
 * The ref is an ordinary prop here, so it stays in the rest props and reaches HostedWebView along
 * with page.
 */
function HPCICardWebView({ isAmexSupported, ...frame }: HPCICardWebViewProps) {
  const source = useCreditCardInput(isAmexSupported);
  return (
    <HostedWebView
      {...frame}
      {...source}
      testID={appTestIDs.Checkout.paymentCardBox}
      style={styles.frame}
    />
  );
}

type CreditCardFieldV2Props = {
  name: EAddCreditCardField.PAYMENT_METHOD_PARAMS;
  numberLabel: string;
  cvvLabel: string;
  isAmexSupported: boolean;
  onSubmit: (values: AddCreditCardFormValues) => void;
};

/**
 * The label row and the error row share these sizes, so a message stands under its own label. The
 * two add up to 12.
 */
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
  // Both texts are undefined until their field has been touched. One error is enough to render
  // both columns, which keeps an error of the code on the right, below its label.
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
      <WebLiveRegion style={styles.below}>
        {hasError ? (
          <GridRow>
            <GridColumn size={NUMBER_COLUMNS}>
              <FieldError label={numberLabel}>{creditCardNumberValidationError}</FieldError>
            </GridColumn>
            <GridColumn size={CVV_COLUMNS}>
              <FieldError label={cvvLabel}>{cvvValidationError}</FieldError>
            </GridColumn>
          </GridRow>
        ) : null}
      </WebLiveRegion>
    </View>
  );
}

/**
 * The hosted page and its iframe fill the height they are given, so the frame's height decides how
 * much of the inputs is visible.
 */
const styles = createStyles({
  frame: { width: '100%', height: '$unit * 8' },
  // Keeps space for the messages, so that they don't move the fields below.
  below: { minHeight: '$unit * 6', paddingTop: '$unit' },
  labels: { marginBottom: '$unit' },
  raised: { top: '$unit * -0.4' },
});

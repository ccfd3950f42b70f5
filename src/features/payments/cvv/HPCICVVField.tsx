import type { ReactNode } from 'react';
import { Pressable, View } from 'react-native';

import { useFeatureFlag } from '../../../base/settings/featureFlags';
import { createStyles } from '../../../ui/createStyles';
import { WebLiveRegion, FieldError } from '../../../ui/forms/FieldError';
import type { EAddCreditCardField } from '../../../ui/forms/fieldNames';
import { appTestIDs } from '../../../ui/testIDs';
import { Typography } from '../../../ui/Typography';
import { toHostUrl } from '../hostedCard/hostedUrls';
import { type HostedFrameProps, HostedWebView } from '../hostedCard/HostedWebView';
import { CardBadge } from './CardBadge';
import { getHPCICVVPageHtml } from './getHPCICVVPageHtml';
import { useHPCICVVField, type VerifiedCode } from './useHPCICVVField';

const useHPCICVVInput = (ccNumber: string | undefined) => {
  const host = toHostUrl(useFeatureFlag().pciHostname);
  return { host, html: ccNumber ? getHPCICVVPageHtml(host, ccNumber) : undefined };
};

type HPCICVVWebViewProps = HostedFrameProps & {
  /** HPCI's token for the saved card. */
  ccNumber: string | undefined;
};

function HPCICVVWebView({ ccNumber, ...frame }: HPCICVVWebViewProps) {
  const { host, html } = useHPCICVVInput(ccNumber);
  return html ? (
    <HostedWebView {...frame} host={host} html={html} style={styles.frame} />
  ) : (
    <View style={styles.frame} />
  );
}

type HPCICVVFieldProps = {
  name: EAddCreditCardField.CVV;
  creditCardNumber: string | undefined;
  creditCardType: string | undefined;
  onSubmit: (values: VerifiedCode) => void;
  children?: ReactNode;
};

/** The field for the security code of a saved card. It is part of HPCI's page, in a web view. */
export function HPCICVVField({
  name,
  creditCardNumber,
  creditCardType,
  onSubmit,
  children,
}: HPCICVVFieldProps) {
  const { webviewRef, ...field } = useHPCICVVField({ name, creditCardType, onSubmit });
  return (
    <>
      <Typography size="sm" style={styles.label}>
        CVV
      </Typography>
      <View style={styles.row}>
        <HPCICVVWebView ref={webviewRef} ccNumber={creditCardNumber} page={field} />
        {field.status === 'loaded' ? (
          <CardBadge creditCardNumber={creditCardNumber} creditCardType={creditCardType} />
        ) : null}
      </View>
      <WebLiveRegion>
        {field.cvvValidationError ? (
          <FieldError label="CVV" style={styles.error}>
            {field.cvvValidationError}
          </FieldError>
        ) : null}
      </WebLiveRegion>
      {children}
      <Pressable
        // Screen readers and the keyboard skip this empty space: a tap here only takes the focus from the
        // field.
        accessible={false}
        aria-hidden
        tabIndex={-1}
        onPress={field.handleClickOutside}
        testID={appTestIDs.SavedPaymentMethod.clickOutsideCVVButton}
        style={styles.outside}
      />
    </>
  );
}

const styles = createStyles({
  label: { marginVertical: '$unit' },
  row: { marginHorizontal: '0 - $unit' },
  frame: { width: '100%', height: 48 },
  error: { marginTop: '$unit' },
  outside: { flexGrow: 1 },
});

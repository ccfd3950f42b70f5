/*
 * Shows the hosted page for entering a new card. The hook turns the host flag, the language and
 * Amex support into a host and matching HTML; the component adds them to the ref and page state of
 * its caller and leaves loading, messages and failures to HostedWebView.
 */
import { useFeatureFlag } from '../../../base/settings/featureFlags';
import { Language } from '../../../i18n/languages';
import { useLanguage } from '../../../i18n/useLanguage';
import { createStyles } from '../../../ui/createStyles';
import { appTestIDs } from '../../../ui/testIDs';
import { getHPCICardPageHtml } from './getHPCICardPageHtml';
import { toHostAddress } from './hostedPlaces';
import { type HostedFrameProps, HostedWebView } from './HostedWebView';

const useCreditCardInput = (isAmexSupported: boolean) => {
  const { pciHostname } = useFeatureFlag();
  const { language } = useLanguage();
  const host = toHostAddress(pciHostname);
  // French gives fr_CA, and every other language gives en_CA.
  const pageLanguage = language === Language.fr ? 'fr_CA' : 'en_CA';
  return { host, html: getHPCICardPageHtml(host, pageLanguage, isAmexSupported) };
};

type HPCICardWebViewProps = HostedFrameProps & { isAmexSupported: boolean };

export function HPCICardWebView({ isAmexSupported, ...frame }: HPCICardWebViewProps) {
  const source = useCreditCardInput(isAmexSupported);
  return (
    <HostedWebView
      {...frame}
      {...source}
      testID={appTestIDs.Checkout.paymentCardBox}
      style={styles.box}
    />
  );
}

const styles = createStyles({ box: { width: '100%', height: '$unit * 8' } });

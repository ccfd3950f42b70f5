import type { Ref } from 'react';

import type { WebMessage, WebViewHandle } from '../../../platform/webView/contract';
import { createStyles } from '../../../ui/createStyles';
import { appTestIDs } from '../../../ui/testIDs';
import { HostedWebView } from './HostedWebView';
import { useCreditCardInput } from './useCreditCardInput';

type HPCICardWebViewProps = {
  isAmexSupported: boolean;
  ref: Ref<WebViewHandle>;
  hasFailed: boolean;
  attempt: number;
  onMessage: (message: WebMessage) => void;
  onFailure: () => void;
  onRetry: () => void;
};

export function HPCICardWebView({ isAmexSupported, ...viewProps }: HPCICardWebViewProps) {
  const page = useCreditCardInput(isAmexSupported);
  return (
    <HostedWebView
      {...viewProps}
      {...page}
      testID={appTestIDs.Checkout.paymentCardBox}
      style={styles.box}
    />
  );
}

const styles = createStyles({ box: { width: '100%', height: '$unit * 8' } });

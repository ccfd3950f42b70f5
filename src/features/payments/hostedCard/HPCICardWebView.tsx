import { createStyles } from '../../../ui/createStyles';
import { appTestIDs } from '../../../ui/testIDs';
import { type HostedFrameProps, HostedWebView } from './HostedWebView';
import { useCreditCardInput } from './useCreditCardInput';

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

import { View } from 'react-native';

import { useFeatureFlag } from '../../../base/settings/featureFlags';
import { createStyles } from '../../../ui/createStyles';
import { toHostAddress } from '../hostedCard/hostedPlaces';
import { type HostedFrameProps, HostedWebView } from '../hostedCard/HostedWebView';
import { getHPCICVVPageHtml } from './getHPCICVVPageHtml';

const useHPCICVVInput = (ccNumber: string | undefined) => {
  const host = toHostAddress(useFeatureFlag().pciHostname);
  return { host, html: ccNumber ? getHPCICVVPageHtml(host, ccNumber) : undefined };
};

type HPCICVVWebViewProps = HostedFrameProps & {
  /** The host's token of the card. */
  ccNumber: string | undefined;
};

export function HPCICVVWebView({ ccNumber, ...frame }: HPCICVVWebViewProps) {
  const { host, html } = useHPCICVVInput(ccNumber);
  return html ? (
    <HostedWebView {...frame} host={host} html={html} style={styles.box} />
  ) : (
    <View style={styles.box} />
  );
}

const styles = createStyles({ box: { width: '100%', height: 48 } });

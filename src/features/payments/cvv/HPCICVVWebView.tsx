import { View } from 'react-native';

import { createStyles } from '../../../ui/createStyles';
import { type HostedFrameProps, HostedWebView } from '../hostedCard/HostedWebView';
import { useHPCICVVInput } from './useHPCICVVInput';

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

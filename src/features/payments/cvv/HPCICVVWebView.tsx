import type { ComponentProps } from 'react';
import { View } from 'react-native';

import { createStyles } from '../../../ui/createStyles';
import { HostedWebView } from '../hostedCard/HostedWebView';
import { useHPCICVVInput } from './useHPCICVVInput';

type HPCICVVWebViewProps = Omit<ComponentProps<typeof HostedWebView>, 'html' | 'host' | 'style'> & {
  /** The host's token of the card. */
  ccNumber: string | undefined;
};

export function HPCICVVWebView({ ccNumber, ...viewProps }: HPCICVVWebViewProps) {
  const { host, html } = useHPCICVVInput(ccNumber);
  return html ? (
    <HostedWebView {...viewProps} host={host} html={html} style={styles.box} />
  ) : (
    <View style={styles.box} />
  );
}

const styles = createStyles({ box: { width: '100%', height: 48 } });

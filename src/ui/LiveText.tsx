import { Typography, type TypographyProps } from './Typography';
import { useAnnouncement } from './useAnnouncement';

type LiveTextProps = TypographyProps & { children?: string | null };

/**
 * A message that is read out when it appears. Put it into a `LiveRegion`, or set `accessibilityLiveRegion`.
 */
export function LiveText(props: LiveTextProps) {
  useAnnouncement(props.children, { isLiveRegion: true });
  return <Typography {...props} />;
}

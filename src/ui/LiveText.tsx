import { Typography, type TypographyProps } from './Typography';
import { useAnnouncement } from './useAnnouncement';

type LiveTextProps = TypographyProps & { children?: string | null };

/** A message that screen readers say when it appears in a `LiveRegion`, or in one that it is itself. */
export function LiveText(props: LiveTextProps) {
  useAnnouncement(props.children, { isLiveRegion: true });
  return <Typography {...props} />;
}

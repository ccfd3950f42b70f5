import { useLiveText } from './announce';
import { Typography, type TypographyProps } from './Typography';

type LiveTextProps = TypographyProps & { children?: string | null };

/** A message that screen readers say when it appears in a `LiveRegion`, or in one that it is itself. */
export function LiveText(props: LiveTextProps) {
  useLiveText(props.children);
  return <Typography {...props} />;
}

import type { MatchedRange } from '../../../platform/googlePlacesBridge/contract';
import { Typography, type TypographyProps } from '../../../ui/Typography';
import { cutAtRanges } from './cutAtRanges';

type HighlightTypographyProps = Omit<TypographyProps, 'children'> & {
  text: string;
  highlightRanges: readonly MatchedRange[];
};

/** A text with its matched parts in bold. */
export const HighlightTypography = ({
  text,
  highlightRanges,
  ...textProps
}: HighlightTypographyProps) => (
  <Typography {...textProps}>
    {cutAtRanges(text, highlightRanges).map(({ start, piece, isMatch }) => (
      <Typography key={start} size={textProps.size} bold={isMatch}>
        {piece}
      </Typography>
    ))}
  </Typography>
);

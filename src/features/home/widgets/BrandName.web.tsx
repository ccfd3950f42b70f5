import type { TextStyle } from 'react-native';

import { createStyles } from '../../../ui/createStyles';
import { Typography } from '../../../ui/Typography';
import { ITEM_NAME_LINE_HEIGHT, NEXT_LINE_INDENT } from './brandNameLines';

// Indents all lines after the first with `textIndent`, because browsers have no `onTextLayout`. React
// Native's types lack `textIndent`.
const hanging: TextStyle & { textIndent: number } = { textIndent: -NEXT_LINE_INDENT };

export const BrandName = ({ name }: { name: string }) => (
  <Typography size="xl" bold uppercase style={[styles.text, hanging]}>
    {name}
  </Typography>
);

const styles = createStyles({
  text: {
    color: '$textColorPrimary',
    lineHeight: ITEM_NAME_LINE_HEIGHT,
    fontWeight: '400',
    paddingHorizontal: NEXT_LINE_INDENT,
  },
});

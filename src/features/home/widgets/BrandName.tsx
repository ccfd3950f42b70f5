import { useState } from 'react';
import { View } from 'react-native';

import { createStyles } from '../../../ui/createStyles';
import { Typography } from '../../../ui/Typography';
import { ITEM_NAME_LINE_HEIGHT, NEXT_LINE_INDENT } from './brandNameLines';

/** A designer's name. If it is too long for one line, the rest is indented on the next line. */
export const BrandName = ({ name }: { name: string }) => {
  const [rest, setRest] = useState('');
  return (
    <>
      <View style={styles.firstLine}>
        <View style={styles.wholeName}>
          <Typography
            size="xl"
            bold
            uppercase
            style={styles.text}
            // Also clears `rest` when the name fits into one line again, such as on an unfolded phone.
            onTextLayout={({ nativeEvent: { lines } }) =>
              setRest(
                lines
                  .slice(1)
                  .map(({ text }) => text.trim())
                  .join(' '),
              )
            }
          >
            {name}
          </Typography>
        </View>
      </View>
      {rest ? (
        <View aria-hidden importantForAccessibility="no-hide-descendants">
          <Typography size="xl" bold uppercase style={[styles.text, styles.nextLines]}>
            {rest}
          </Typography>
        </View>
      ) : null}
    </>
  );
};

const styles = createStyles({
  firstLine: { height: ITEM_NAME_LINE_HEIGHT, overflow: 'hidden' },
  // High enough for a second line: otherwise the name would be cut off instead of wrapped.
  wholeName: { height: ITEM_NAME_LINE_HEIGHT * 2 },
  text: {
    color: '$textColorPrimary',
    lineHeight: ITEM_NAME_LINE_HEIGHT,
    fontWeight: '400',
    paddingRight: NEXT_LINE_INDENT,
  },
  nextLines: { marginLeft: NEXT_LINE_INDENT },
});

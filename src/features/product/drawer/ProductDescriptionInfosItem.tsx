import { View } from 'react-native';

import { createStyles } from '../../../ui/createStyles';
import { Touchable } from '../../../ui/Touchable';
import { Typography } from '../../../ui/Typography';

type ProductDescriptionInfosItemProps = {
  title?: string;
  content?: string;
  /** Title and content on one line. */
  inline?: boolean;
  /** Makes the title a link. */
  onPress?: () => void;
  /** The test id of the title. */
  testID?: string;
  contentTestID?: string;
  /** Leaves no gap to the next item, because both belong together. */
  marginless?: boolean;
  isSale?: boolean;
};

/** One fact about the product, with or without a title. */
export function ProductDescriptionInfosItem({
  title = '',
  content = '',
  inline = false,
  onPress,
  testID,
  contentTestID,
  marginless = false,
  isSale = false,
}: ProductDescriptionInfosItemProps) {
  if (!title && !content) return null;
  const text = inline ? [title, content].filter(Boolean).join(' ') : content;
  const renderTitle = () =>
    onPress ? (
      <Touchable hitSlop={TITLE_MARGIN} onPress={onPress} testID={testID} style={styles.link}>
        <Typography uppercase underline>
          {title}
        </Typography>
      </Touchable>
    ) : (
      <Typography uppercase testID={testID}>
        {title}
      </Typography>
    );
  return (
    <View style={!marginless && styles.row}>
      {!inline && title ? renderTitle() : null}
      {text ? (
        <Typography testID={contentTestID} style={isSale && styles.sale}>
          {text}
        </Typography>
      ) : null}
    </View>
  );
}

const TITLE_MARGIN = { top: 20, bottom: 13, left: 10, right: 10 };

const styles = createStyles({
  row: { marginBottom: '$unit * 4' },
  // Puts the link's touch area above the text that follows.
  link: { zIndex: 1, alignSelf: 'flex-start' },
  sale: { color: '$textColorSale' },
});

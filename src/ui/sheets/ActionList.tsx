import { FlatList, View } from 'react-native';

import { createStyles } from '../createStyles';
import { GridColumn } from '../layout/GridColumn';
import { GridRow } from '../layout/GridRow';
import { Touchable } from '../Touchable';
import { Typography } from '../Typography';
import { ActionItem, type ActionItemRecord, EActionItemVariant } from './ActionItem';

type ActionListProps = {
  items: readonly ActionItemRecord[];
  header?: string;
  /** With `onPress`, it is a link. */
  subHeader?: string | { text: string; onPress: () => void };
  variant?: EActionItemVariant;
  selectable?: boolean;
  /** Called with the height of all items, whether they are visible or not. */
  onHeightChange?: (height: number) => void;
  testID?: string;
};

const keyOf = (item: ActionItemRecord, position: number) => `${position} ${item.label}`;

/** The title in one column, and the actions or options in another one beside it. */
export function ActionList({
  items,
  header = '',
  subHeader,
  variant = EActionItemVariant.STANDARD,
  selectable = true,
  onHeightChange,
  testID = 'actionList',
}: ActionListProps) {
  const headerColumns = selectable ? 2 : 3;
  return (
    <View testID={testID} style={styles.list}>
      <GridRow style={styles.row}>
        <GridColumn size={headerColumns} style={styles.headerColumn}>
          <Typography
            size="sm"
            uppercase
            accessibilityRole="header"
            testID="actionListHeader"
            style={styles.header}
          >
            {header}
          </Typography>
          {typeof subHeader === 'object' ? (
            <Touchable
              accessibilityRole="link"
              accessibilityLabel={subHeader.text}
              hitSlop={styles.subHeader.marginTop}
              onPress={subHeader.onPress}
              style={styles.subHeader}
            >
              <Typography size="sm" uppercase underline testID="actionListSubHeader">
                {subHeader.text}
              </Typography>
            </Touchable>
          ) : null}
          {typeof subHeader === 'string' ? (
            <Typography size="sm" uppercase testID="actionListSubHeader" style={styles.subHeader}>
              {subHeader}
            </Typography>
          ) : null}
        </GridColumn>
        <GridColumn size={12 - headerColumns} style={styles.itemsColumn}>
          <FlatList
            data={items}
            keyExtractor={keyOf}
            renderItem={({ item }) => (
              <ActionItem {...item} variant={variant} selectable={selectable} />
            )}
            onContentSizeChange={(_width, height) => onHeightChange?.(height)}
            contentContainerStyle={
              variant === EActionItemVariant.STANDARD ? styles.standardItems : styles.denseItems
            }
          />
        </GridColumn>
      </GridRow>
    </View>
  );
}

const styles = createStyles({
  list: {
    flex: 1,
    paddingHorizontal: '$unit * 2',
    backgroundColor: '$backgroundColorDefault',
  },
  row: { flex: 1, flexWrap: 'nowrap' },
  // On a narrow phone, a width of two grid columns would break the longest word of a title.
  headerColumn: { minWidth: '$unit * 13', paddingVertical: '$unit * 4', paddingRight: '$unit' },
  header: { color: '$textColorPrimary' },
  subHeader: { marginTop: '$unit * 10' },
  itemsColumn: { flexShrink: 1, height: '100%' },
  // With padding inside the list, a row can be cut off at the edge, which shows that more rows follow.
  standardItems: { paddingVertical: '$unit * 3' },
  denseItems: { paddingVertical: '$unit * 2.5' },
});

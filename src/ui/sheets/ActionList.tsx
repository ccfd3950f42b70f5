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
  /** With `onPress` it is a link. */
  subHeader?: string | { text: string; onPress: () => void };
  variant?: EActionItemVariant;
  selectable?: boolean;
  testID?: string;
};

const keyOf = (item: ActionItemRecord, position: number) => `${position} ${item.label}`;
const StandardGap = () => <View style={styles.standardGap} />;
const DenseGap = () => <View style={styles.denseGap} />;

/** A column with the title beside the actions or options to choose from. */
export function ActionList({
  items,
  header = '',
  subHeader,
  variant = EActionItemVariant.STANDARD,
  selectable = true,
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
            ItemSeparatorComponent={
              variant === EActionItemVariant.STANDARD ? StandardGap : DenseGap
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
    paddingVertical: '$unit * 4',
    paddingHorizontal: '$unit * 2',
    backgroundColor: '$backgroundColorDefault',
  },
  row: { flex: 1, flexWrap: 'nowrap' },
  // On a narrow phone, two columns would break the longest word of a title.
  headerColumn: { minWidth: '$unit * 13', paddingRight: '$unit' },
  header: { color: '$textColorPrimary' },
  subHeader: { marginTop: '$unit * 10' },
  itemsColumn: { flexShrink: 1, height: '100%' },
  standardGap: { height: '$unit * 2' },
  denseGap: { height: '$unit * 3' },
});

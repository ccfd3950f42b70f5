import { View } from 'react-native';

import { createStyles } from '../../../ui/createStyles';
import { Touchable } from '../../../ui/Touchable';
import { Typography } from '../../../ui/Typography';
import { highlight } from '../highlight';
import type { SearchOptionItem } from '../searchOptions';
import { useSearchScreenContext } from '../searchScreenContext';
import type { WidgetSearchAnalyticsParams } from '../useSearchScreen';

type SearchOptionsWithTitleProps = {
  title: string;
  items: readonly SearchOptionItem[];
  widgetSearchAnalyticsParams: WidgetSearchAnalyticsParams;
  /** The typed text, which is bold in each label. */
  query?: string;
  uppercase?: boolean;
};

/** A titled list. Each row opens a listing. */
export function SearchOptionsWithTitle({
  title,
  items,
  widgetSearchAnalyticsParams,
  query,
  uppercase = true,
}: SearchOptionsWithTitleProps) {
  const { selectedGender, navigatePLPWithAnalytics } = useSearchScreenContext();

  const handleItemPress = ({ params }: SearchOptionItem, index: number) =>
    navigatePLPWithAnalytics(params, {
      ...widgetSearchAnalyticsParams,
      gender: params.gender ?? selectedGender,
      search_term: params.query ?? '',
      order_of_click: index,
    });

  return (
    <View style={styles.widget}>
      <View style={styles.row}>
        <Typography accessibilityRole="header" size="sm" uppercase>
          {title}
        </Typography>
      </View>
      {items.map((item, index) => (
        <Touchable
          key={index}
          accessibilityLabel={item.label}
          onPress={() => handleItemPress(item, index)}
          style={styles.row}
        >
          <Typography uppercase={uppercase} style={styles.label}>
            {highlight(item.label, query).map(({ text, isMatch }, at) => (
              <Typography key={at} bold={isMatch} uppercase={uppercase}>
                {text}
              </Typography>
            ))}
          </Typography>
        </Touchable>
      ))}
    </View>
  );
}

const styles = createStyles({
  widget: { marginBottom: '$unit * 6' },
  // The padding separates a label of two lines from the next one.
  row: { minHeight: '$unit * 6', paddingVertical: '$unit', justifyContent: 'center' },
  label: { color: '$textColorPrimary' },
});

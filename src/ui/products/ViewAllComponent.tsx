import { View } from 'react-native';

import { useTranslation } from '../../i18n/useTranslation';
import { createStyles } from '../createStyles';
import { Touchable } from '../Touchable';
import { Typography } from '../Typography';
import type { EProductImageSize } from './cardSizes';
import { GAP_COLUMN, getWidthOutsideCards } from './carouselLayout';
import { cardStyles } from './ProductCard';
import { useProductImageSize } from './useProductImageSize';

type ViewAllComponentProps = { size: EProductImageSize; onViewAllPress?: () => void };

/** The last cell of a carousel: a card without an image that opens the whole list. */
export function ViewAllComponent({ size, onViewAllPress }: ViewAllComponentProps) {
  const { t } = useTranslation();
  const imageSize = useProductImageSize(size, GAP_COLUMN, getWidthOutsideCards(size));
  const label = t('profile.viewAllItems');
  return (
    <Touchable
      accessibilityRole="link"
      accessibilityLabel={label.replace('\n', ' ')}
      activeOpacity={0.5}
      onPress={onViewAllPress}
      testID="productCarouselViewAllButtonTestID"
    >
      <View style={cardStyles.column}>
        <View style={imageSize} />
        <Typography size="sm" bold uppercase style={styles.label}>
          {label}
        </Typography>
      </View>
    </Touchable>
  );
}

const styles = createStyles({
  label: {
    paddingHorizontal: '$containerPadding',
    borderLeftWidth: 1,
    borderColor: '$backgroundColorDisabled',
  },
});

import { View } from 'react-native';

import { useTranslation } from '../../../i18n/useTranslation';
import { createStyles } from '../../../ui/createStyles';
import { styleVariables } from '../../../ui/styleVariables';
import { appTestIDs } from '../../../ui/testIDs';
import { Touchable } from '../../../ui/Touchable';
import { Typography } from '../../../ui/Typography';

const { savedFilterCard, savedFilterCardDeleteButton } = appTestIDs.Filters;

type SavedFilterCardProps = {
  title: string;
  subtitle: string;
  onPress: () => void;
  onPressDelete: () => void;
};

export function SavedFilterCard({ title, subtitle, onPress, onPressDelete }: SavedFilterCardProps) {
  const { t } = useTranslation();
  return (
    <View style={styles.card}>
      <Touchable
        accessibilityLabel={`${title}, ${subtitle}`}
        onPress={onPress}
        testID={savedFilterCard}
        style={styles.content}
      >
        <Typography numberOfLines={3} ellipsizeMode="tail">
          {title}
        </Typography>
        <Typography size="sm" uppercase style={styles.subtitle}>
          {subtitle}
        </Typography>
      </Touchable>
      {/* Outside the card's `Touchable`, because screen readers can't reach a button inside a button. */}
      <Touchable
        accessibilityLabel={`${t('filters.delete')} ${title}`}
        onPress={onPressDelete}
        testID={savedFilterCardDeleteButton}
        style={styles.delete}
      >
        <Typography size="sm" uppercase underline>
          {t('filters.delete')}
        </Typography>
      </Touchable>
    </View>
  );
}

const HIT_SLOP = styleVariables.$unit * 3;

const styles = createStyles({
  card: { marginBottom: '$unit * 2', backgroundColor: '$backgroundColorContainer' },
  content: { padding: '$unit * 2', gap: '$unit * 2' },
  subtitle: { color: '$textColorSecondary' },
  delete: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    padding: '$unit * 2',
    paddingLeft: HIT_SLOP,
    paddingTop: HIT_SLOP,
  },
});

import { View } from 'react-native';

import type { ReturnMethodFragment } from '../../../data/commerce/generated';
import { useTranslation } from '../../../i18n/useTranslation';
import { createStyles } from '../../../ui/createStyles';
import { Typography } from '../../../ui/Typography';

export function ReturnMethods({
  returnMethods,
}: {
  returnMethods: readonly ReturnMethodFragment[];
}) {
  const { t } = useTranslation();
  return (
    <View style={styles.section}>
      <Typography uppercase accessibilityRole="header">
        {t('returnMethods.title')}
      </Typography>
      {returnMethods.map(({ title, description }) => (
        <View key={title}>
          <Typography bold>{title}</Typography>
          <Typography>{description}</Typography>
        </View>
      ))}
    </View>
  );
}

const styles = createStyles({
  section: {
    paddingVertical: '$unit * 3',
    paddingHorizontal: '$containerPadding',
    gap: '$unit * 2',
    borderBottomWidth: 1,
    borderColor: '$dividerColor',
  },
});

import { View } from 'react-native';

import { useTranslation } from '../../../i18n/useTranslation';
import { createStyles } from '../../../ui/createStyles';
import { Typography } from '../../../ui/Typography';

/** In which condition pieces must come back. */
export function ReturnPolicyFooter() {
  const { t } = useTranslation();
  return (
    <View style={styles.section}>
      <Typography uppercase accessibilityRole="header">
        {t('returnPolicy.headerTitle')}
      </Typography>
      <Typography>{t('returnPolicy.termsAndConditionMessage')}</Typography>
    </View>
  );
}

const styles = createStyles({
  section: {
    paddingVertical: '$unit * 3',
    paddingHorizontal: '$containerPadding',
    gap: '$unit * 2',
  },
});

import { ScrollView, View } from 'react-native';

import { Gender } from '../../base/enums';
import { useTranslation } from '../../i18n/useTranslation';
import { createStyles } from '../../ui/createStyles';
import { RadioGroup } from '../../ui/forms/RadioGroup';
import { Header } from '../../ui/headers/Header';
import { Typography } from '../../ui/Typography';
import { useShopPreferenceScreen } from './useShopPreferenceScreen';

const look = { reverse: true, fullWidth: true, labelSize: 'md' } as const;

/** The department that the shop opens with. */
export const ShopPreferenceScreen = () => {
  const { t } = useTranslation();
  const { selection, setSelection, handleDone } = useShopPreferenceScreen();
  return (
    <View style={styles.screen}>
      <Header borderless rightButton={{ label: t('header.done'), onPress: handleDone }} />
      <ScrollView contentContainerStyle={styles.content}>
        <Typography size="lg" bold uppercase accessibilityRole="header">
          {t('ShopPreferenceViewController.titleText')}
        </Typography>
        <Typography style={styles.message}>{t('ShopPreferenceViewController.message')}</Typography>
        <RadioGroup
          vertical
          value={selection ?? null}
          onChange={setSelection}
          options={[
            {
              ...look,
              value: Gender.Women,
              label: t('ShopPreferenceViewController.shopWomen'),
            },
            { ...look, value: Gender.Men, label: t('ShopPreferenceViewController.shopMen') },
          ]}
        />
      </ScrollView>
    </View>
  );
};

const styles = createStyles({
  screen: { flex: 1, backgroundColor: '$backgroundColorDefault' },
  content: { padding: '$unit * 2' },
  message: { marginTop: '$unit * 2' },
});

import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { View } from 'react-native';

import { Gender } from '../../base/enums';
import { useTranslation } from '../../i18n/useTranslation';
import { useCustomer } from '../../state/customer';
import { createStyles } from '../../ui/createStyles';
import { RadioGroup } from '../../ui/forms/RadioGroup';
import { Header } from '../../ui/headers/Header';
import { ModalScrollView } from '../../ui/layout/ModalScrollView';
import { Typography } from '../../ui/Typography';
import { useSetGender } from './useSetGender';

const look = { reverse: true, fullWidth: true, labelSize: 'md' } as const;

const findGender = (value: string | null | undefined): Gender | undefined =>
  Object.values(Gender).find((gender) => gender === value);

const useShopPreferenceScreen = () => {
  const navigation = useNavigation();
  const { preferredGender } = useCustomer();
  const setGender = useSetGender();
  const [selection, setSelection] = useState(findGender(preferredGender));

  const handleDone = () => {
    if (!selection) return;
    setGender(selection);
    navigation.goBack();
  };
  return {
    selection,
    setSelection: (value: string) => setSelection(findGender(value)),
    handleDone,
  };
};

/** Here the customer chooses the department with which the shop opens. */
export const ShopPreferenceScreen = () => {
  const { t } = useTranslation();
  const { selection, setSelection, handleDone } = useShopPreferenceScreen();
  return (
    <View style={styles.screen}>
      <Header borderless rightButton={{ label: t('header.done'), onPress: handleDone }} />
      <ModalScrollView contentContainerStyle={styles.content}>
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
      </ModalScrollView>
    </View>
  );
};

const styles = createStyles({
  screen: { flex: 1, backgroundColor: '$backgroundColorDefault' },
  content: { padding: '$unit * 2' },
  message: { marginTop: '$unit * 2' },
});

import { useNavigation } from '@react-navigation/native';

import { useTranslation } from '../../i18n/useTranslation';
import { Header } from './Header';

export type FallbackHeaderLabel = 'header.back' | 'header.close';

/** The back button of a screen whose content isn't rendered yet. */
export const FallbackHeader = ({ label }: { label: FallbackHeaderLabel }) => {
  const { t } = useTranslation();
  const navigation = useNavigation();
  return (
    <Header
      transparent
      borderless
      leftButton={{ label: t(label), onPress: () => navigation.goBack() }}
    />
  );
};

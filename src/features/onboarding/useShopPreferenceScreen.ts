import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';

import { Gender } from '../../base/enums';
import { useCustomer } from '../../state/customer';
import { useSetGender } from './useSetGender';

const findGender = (value: string | null | undefined): Gender | undefined =>
  Object.values(Gender).find((gender) => gender === value);

export const useShopPreferenceScreen = () => {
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

import { useNavigation } from '@react-navigation/native';

import { timings } from '../../ui/timings';

/** Closes the bag, which lies over the place where the customer was, and goes on from there. */
export const useLeaveBag = () => {
  const navigation = useNavigation();
  return (goOn: () => void): void => {
    if (navigation.canGoBack()) navigation.goBack();
    setTimeout(goOn, timings.time300);
  };
};

import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useLayoutEffect } from 'react';

import { ERoute } from '../../navigation/routes';
import { haptics } from '../../platform/haptics';
import { mailInbox } from '../../platform/mailInbox';

export const useReturnOrderConfirmationScreen = () => {
  const navigation = useNavigation();
  useLayoutEffect(() => haptics.trigger('impactLight'), []);

  const handleClose = () =>
    navigation.navigate(
      ERoute.TABS,
      { screen: ERoute.TAB_PROFILE, params: { screen: ERoute.PROFILE, pop: true } },
      { pop: true },
    );

  // No way back leads to a request that the shop has taken, be it a key, a button or a gesture.
  const close = useEffectEvent(handleClose);
  useEffect(
    () =>
      navigation.addListener('beforeRemove', (event) => {
        if (event.data.action.type !== 'GO_BACK') return;
        event.preventDefault();
        close();
      }),
    [navigation],
  );

  return { handleClose, handleOpenMail: () => void mailInbox.open().catch(() => {}) };
};

import { useMemo, type PropsWithChildren } from 'react';

import { createContext } from '../../base/createContext';
import { ELocalStorageKey } from '../../base/storage/storageKeys';
import { useStoredState } from '../../base/storage/storedState';
import { useStableList } from '../../base/useStableList';
import { parseHiddenBanners } from './parseHiddenBanners';

type HomeBannersState = {
  /** Stays the same list until its content changes: the home list is built anew with it. */
  hiddenBanners: readonly string[];
  dismissBanner: (id: string) => void;
};

const { Provider, useContext } = createContext<HomeBannersState>();

export const useHomeBanners = useContext;

const useHomeBannersState = (): HomeBannersState => {
  const [dismissed, setDismissed] = useStoredState(ELocalStorageKey.DISMISSED_HOME_BANNERS);
  const hiddenBanners = useStableList(parseHiddenBanners(dismissed));
  return useMemo(
    () => ({
      hiddenBanners,
      dismissBanner: (id) => setDismissed((previous) => [...(previous ?? []), id]),
    }),
    [hiddenBanners, setDismissed],
  );
};

export const HomeBannersProvider = ({ children }: PropsWithChildren) => (
  <Provider value={useHomeBannersState()}>{children}</Provider>
);

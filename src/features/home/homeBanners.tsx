import type { PropsWithChildren } from 'react';

import { createContext } from '../../base/createContext';
import { ELocalStorageKey } from '../../base/storage/storageKeys';
import { useStoredState } from '../../base/storage/storedState';
import { useStableList } from '../../base/useStableList';

type HomeBannersState = {
  /** Stays the same list until its content changes: the home list is built anew with it. */
  hiddenBanners: readonly string[];
  dismissBanner: (id: string) => void;
};

const { Provider, useContext } = createContext<HomeBannersState>();

export const useHomeBanners = useContext;

/** Earlier versions of the app stored a banner at each of two dismissals. */
const parseHiddenBanners = (dismissed: readonly string[] | null | undefined): string[] => [
  ...new Set(dismissed),
];

const useHomeBannersState = (): HomeBannersState => {
  const [dismissed, setDismissed] = useStoredState(ELocalStorageKey.DISMISSED_HOME_BANNERS);
  const hiddenBanners = useStableList(parseHiddenBanners(dismissed));
  return {
    hiddenBanners,
    dismissBanner: (id) => setDismissed((previous) => [...(previous ?? []), id]),
  };
};

export const HomeBannersProvider = ({ children }: PropsWithChildren) => (
  <Provider value={useHomeBannersState()}>{children}</Provider>
);

import type { PropsWithChildren } from 'react';

import { createContext } from '../../base/createContext';
import { ELocalStorageKey } from '../../base/storage/storageKeys';
import { useStoredState } from '../../base/storage/storedState';
import { useStableList } from '../../base/useStableList';

type HomeBannersState = {
  /** The array stays the same until its content changes, because a new one renders the home page again. */
  hiddenBanners: readonly string[];
  dismissBanner: (id: string) => void;
};

const { Provider, useContext } = createContext<HomeBannersState>();

export const useHomeBanners = useContext;

/** Removes duplicates: `dismissBanner` doesn't check whether the banner is already stored. */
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

import type { PropsWithChildren } from 'react';

import { createContext } from '../../base/createContext';
import type { SearchScreenState } from './useSearchScreen';

const { Provider, useContext } = createContext<SearchScreenState>();

/** What a widget anywhere on the search screen can make the screen do. */
export const useSearchScreenContext = useContext;

export const SearchScreenContextProvider = ({
  children,
  ...state
}: PropsWithChildren<SearchScreenState>) => <Provider value={state}>{children}</Provider>;

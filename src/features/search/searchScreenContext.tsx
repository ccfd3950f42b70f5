import type { PropsWithChildren } from 'react';

import { createContext } from '../../base/createContext';
import type { SearchScreenState } from './useSearchScreen';

const { Provider, useContext } = createContext<SearchScreenState>();

/** Gives the widgets of the search screen its state and its actions. */
export const useSearchScreenContext = useContext;

export const SearchScreenContextProvider = ({
  children,
  ...state
}: PropsWithChildren<SearchScreenState>) => <Provider value={state}>{children}</Provider>;

import { useState, type PropsWithChildren } from 'react';

import { createContext } from '../base/createContext';

type NavigatorStatusState = {
  /** Becomes true as soon as the navigation container can be used, and stays true. */
  isReady: boolean;
  setIsReady: (isReady: boolean) => void;
};

const { Provider, useContext } = createContext<NavigatorStatusState>();

export const useNavigatorStatus = useContext;

const useNavigatorStatusState = (): NavigatorStatusState => {
  const [isReady, setIsReady] = useState(false);
  return { isReady, setIsReady };
};

export const NavigatorStatusProvider = ({ children }: PropsWithChildren) => (
  <Provider value={useNavigatorStatusState()}>{children}</Provider>
);

import { createContext as createReactContext, useContext as useReactContext } from 'react';

/** A React context without a default value: outside its provider, `useContext` throws. */
export const createContext = <Value extends object>() => {
  const Context = createReactContext<Value | undefined>(undefined);

  const useContext = (): Value => {
    const value = useReactContext(Context);
    if (!value) {
      throw new Error('useContext must be inside a Provider with a value');
    }
    return value;
  };

  return { Provider: Context.Provider, useContext };
};

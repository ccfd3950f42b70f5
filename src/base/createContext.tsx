import { createContext as createReactContext, useContext as useReactContext } from 'react';

/** The pair that every app-wide holder is made of: the view that holds a value, and its accessor. */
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

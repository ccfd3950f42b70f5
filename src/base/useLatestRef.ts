import { type RefObject, useLayoutEffect, useRef } from 'react';

/** Holds the newest value for what is called later, such as the button of a toast. */
export const useLatestRef = <Value>(value: Value): Readonly<RefObject<Value>> => {
  const latest = useRef(value);
  useLayoutEffect(() => {
    latest.current = value;
  });
  return latest;
};

import { type RefObject, useLayoutEffect, useRef } from 'react';

/** A ref to the newest value, for callbacks that run later, such as the button of a toast. */
export const useLatestRef = <Value>(value: Value): Readonly<RefObject<Value>> => {
  const latest = useRef(value);
  useLayoutEffect(() => {
    latest.current = value;
  });
  return latest;
};

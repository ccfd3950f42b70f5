import { useState } from 'react';

/** Returns the same list object until an item changes, so that components don't render again. */
export const useStableList = <Item>(list: readonly Item[]): readonly Item[] => {
  const [stable, setStable] = useState(list);
  const isSame = stable.length === list.length && stable.every((item, at) => item === list[at]);
  if (!isSame) {
    setStable(list);
  }
  return isSame ? stable : list;
};

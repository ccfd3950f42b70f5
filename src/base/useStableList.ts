import { useState } from 'react';

/** The same list object for as long as its contents are the same, so that readers aren't drawn again. */
export const useStableList = <Item>(list: readonly Item[]): readonly Item[] => {
  const [stable, setStable] = useState(list);
  const isSame = stable.length === list.length && stable.every((item, at) => item === list[at]);
  if (!isSame) {
    setStable(list);
  }
  return isSame ? stable : list;
};

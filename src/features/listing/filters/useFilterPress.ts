import { useState } from 'react';

type Pressable = { isActive: boolean; onPress?: (isActive: boolean) => void };

/**
 * Marks the pressed row at once, until the row gets a new `item`. The other rows follow when React has time.
 */
export const useFilterPress = (item: Pressable) => {
  const [pressed, setPressed] = useState<{ item: Pressable; isActive: boolean }>();
  const isActive = pressed?.item === item ? pressed.isActive : item.isActive;
  const press = () => {
    setPressed({ item, isActive: !isActive });
    item.onPress?.(!isActive);
  };
  return { isActive, press };
};

import { memo } from 'react';

import { Touchable } from '../../../ui/Touchable';
import { BrandName } from './BrandName';

type HomeWidgetBrandItemProps = {
  id: number;
  name: string;
  onPress: (id: number, name: string) => void;
  testID: string;
};

export const HomeWidgetBrandItem = memo(function HomeWidgetBrandItem({
  id,
  name,
  onPress,
  testID,
}: HomeWidgetBrandItemProps) {
  return (
    <Touchable accessibilityLabel={name} onPress={() => onPress(id, name)} testID={testID}>
      <BrandName name={name} />
    </Touchable>
  );
});

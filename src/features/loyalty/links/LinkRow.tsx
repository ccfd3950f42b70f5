import type { ESvg } from '../../../ui/icons/svgNames';
import { SectionActionItem } from '../../../ui/SectionActionItem';

type ListItemProps = { text: string; iconSvg?: ESvg; onPress: () => void; testID?: string };

export const ListItem = ({ text, iconSvg, onPress, testID }: ListItemProps) => (
  <SectionActionItem
    label={text}
    icon={iconSvg}
    shouldShowIcon={iconSvg !== undefined}
    onPress={onPress}
    testID={testID}
  />
);

import type { ESvg } from '../../../ui/icons/svgNames';
import { SectionActionItem } from '../../../ui/SectionActionItem';

type LinkRowProps = { text: string; iconSvg?: ESvg; onPress: () => void; testID?: string };

export const LinkRow = ({ text, iconSvg, onPress, testID }: LinkRowProps) => (
  <SectionActionItem
    label={text}
    icon={iconSvg}
    shouldShowIcon={iconSvg !== undefined}
    onPress={onPress}
    testID={testID}
  />
);

import { ESvg } from '../../../ui/icons/svgNames';
import type { ELinks } from '../../website/websiteLinks';
import { ListItem } from './row/ListItem';
import { useListLinkItem } from './useListLinkItem';

type ListLinkItemProps = { label: string; link: ELinks; testId: string; onSelect?: () => void };

/** Opens a page of the website. */
export function ListLinkItem({ label, link, testId, onSelect }: ListLinkItemProps) {
  const { handlePress } = useListLinkItem({ link, onSelect });
  return <ListItem text={label} iconSvg={ESvg.WEBLINK} onPress={handlePress} testID={testId} />;
}

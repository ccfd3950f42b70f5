import { useLocalizeLink } from '../../website/useLocalizeLink';
import type { ELinks } from '../../website/websiteLinks';

type Link = { link: ELinks; onSelect?: () => void };

export const useListLinkItem = ({ link, onSelect }: Link) => {
  const { navigateToLocalizeLink } = useLocalizeLink();
  const handlePress = () => {
    navigateToLocalizeLink(link);
    onSelect?.();
  };
  return { handlePress };
};

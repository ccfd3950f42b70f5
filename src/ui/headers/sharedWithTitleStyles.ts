import { createStyles } from '../createStyles';

/** For screens whose content scrolls under a collapsing title. */
export const sharedWithTitleStyles = createStyles({
  container: { flex: 1, backgroundColor: '$backgroundColorDefault' },
  scrollView: { flex: 1 },
  scrollViewContentContainer: { flexGrow: 1, paddingBottom: '$unit * 3' },
});

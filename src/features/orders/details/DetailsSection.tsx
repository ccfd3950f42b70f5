import type { ReactNode } from 'react';

import { createStyles } from '../../../ui/createStyles';
import { Container } from '../../../ui/layout/Container';

/** A part of the details with a line under it. */
export const DetailsSection = ({ children }: { children: ReactNode }) => (
  <Container style={styles.section}>{children}</Container>
);

const styles = createStyles({
  section: { paddingVertical: '$unit * 3', borderBottomWidth: 1, borderColor: '$dividerColor' },
});

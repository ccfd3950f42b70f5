/*
 * Wraps its children in a container with vertical padding and a bottom border, which divides them
 * from what follows.
 */
import type { ReactNode } from 'react';

import { createStyles } from '../../../ui/createStyles';
import { Container } from '../../../ui/layout/Container';

export const DetailsSection = ({ children }: { children: ReactNode }) => (
  <Container style={styles.section}>{children}</Container>
);

const styles = createStyles({
  section: { paddingVertical: '$unit * 3', borderBottomWidth: 1, borderColor: '$dividerColor' },
});

import type { ReactNode } from 'react';

/** Phones keep what is covered from screen readers, and lead them to what is new. */
export const CoverableScreen = ({ children }: { children: ReactNode }) => children;

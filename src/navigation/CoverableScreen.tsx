import { useIsFocused } from '@react-navigation/native';
import type { ReactNode } from 'react';

import { Entrance } from '../ui/entrance';

/** Phones keep what is covered from screen readers by themselves. */
export const CoverableScreen = ({ children }: { children: ReactNode }) => (
  <Entrance isOpen={useIsFocused()}>{children}</Entrance>
);

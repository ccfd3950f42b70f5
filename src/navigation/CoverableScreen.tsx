import { useIsFocused } from '@react-navigation/native';
import type { ReactNode } from 'react';

import { InitialFocus } from '../ui/initialFocus';

/** Phones keep what is covered from screen readers by themselves. */
export const CoverableScreen = ({ children }: { children: ReactNode }) => (
  <InitialFocus isOpen={useIsFocused()}>{children}</InitialFocus>
);

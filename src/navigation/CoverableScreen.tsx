import { useIsFocused } from '@react-navigation/native';
import type { ReactNode } from 'react';

import { InitialFocus } from '../ui/initialFocus';

/** On phones, React Navigation hides covered screens from screen readers, so this only moves the focus. */
export const CoverableScreen = ({ children }: { children: ReactNode }) => (
  <InitialFocus isOpen={useIsFocused()}>{children}</InitialFocus>
);

import { useIsFocused } from '@react-navigation/native';
import type { ReactNode } from 'react';

import { InitialFocus } from '../ui/initialFocus';

/**
 * On phones, React Navigation hides covered screens from screen readers. Only the initial focus is missing.
 */
export const CoverableScreen = ({ children }: { children: ReactNode }) => (
  <InitialFocus isOpen={useIsFocused()}>{children}</InitialFocus>
);

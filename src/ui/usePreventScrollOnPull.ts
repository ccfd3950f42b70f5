import type { RefObject } from 'react';
import type { View } from 'react-native';

/** The vertical directions in which a drag pulls the component instead of scrolling the page. */
export type PullDirections = 'none' | 'down' | 'both';

/** Nothing to do on phones: they distinguish a pull from a scroll by themselves. */
export const usePreventScrollOnPull = (
  _surface: RefObject<View | null>,
  _getPullable: () => PullDirections,
): void => {};

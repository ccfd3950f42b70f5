import type { RefObject } from 'react';
import type { View } from 'react-native';

/** The ways up or down that are a finger's pull, and no scroll of what lies under it. */
export type PullDirections = 'none' | 'down' | 'both';

/** Phones distinguish a pull from a scroll by themselves. */
export const usePreventScrollOnPull = (
  _surface: RefObject<View | null>,
  _getPullable: () => PullDirections,
): void => {};

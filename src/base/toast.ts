import type { ViewStyle } from 'react-native';

export enum Variant {
  CONFIRMATION = 'confirmation',
  ERROR = 'error',
  INFO = 'info',
}

export enum Position {
  TOP = 'top',
  BOTTOM = 'bottom',
}

/** How far a toast stands off the edge of its host, for each edge. */
export type PositionStyles = { [Edge in Position]?: Pick<ViewStyle, 'top' | 'bottom'> };

export type ToastNotification = {
  /** Already in the customer's language. */
  message: string;
  variant?: Variant;
  position?: Position;
  ctaTitle?: string;
  onPress?: () => void;
  onDismissed?: () => void;
  testID?: string;
  haptic?: boolean;
  /** Milliseconds; 0 keeps the toast until it is dismissed. */
  dismissTimeout?: number;
  positionStyles?: PositionStyles;
  /**
   * States what holds whatever the customer does next, such as a lost connection. Other toasts report how
   * a change has ended, and the next change takes them away.
   */
  isNotice?: boolean;
  /** Is read before all others of its channel, whenever they came. */
  comesFirst?: boolean;
  id?: number;
};

export type PendingToast = ToastNotification & {
  id: number;
  /** It says that there is no connection, and goes when there is one. */
  saysOffline: boolean;
};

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

/** The distance from the top or bottom edge of the toast's container. */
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
   * Keeps the toast when the customer starts something new. For a message that stays true, such as a lost
   * connection.
   */
  isNotice?: boolean;
  /** Shown before all other toasts of its channel, even older ones. */
  comesFirst?: boolean;
  id?: number;
};

export type PendingToast = ToastNotification & {
  id: number;
  /** The message says that there is no connection. The toast is dismissed when the connection returns. */
  saysOffline: boolean;
};

type AlertButton = {
  text: string;
  /** What it does can't be taken back. */
  isDestructive?: boolean;
  onPress?: () => void;
};

/** The phone's own question above everything. A touch outside closes it, like a button that does nothing. */
export type SystemAlert = (title: string, message: string, buttons: readonly AlertButton[]) => void;

import type { ComponentType } from 'react';

/** The look of the phone's status bar while this component is rendered. */
export type StatusBarViewProps = {
  barStyle?: 'light-content' | 'dark-content';
  translucent?: boolean;
  backgroundColor?: string;
};

export type StatusBarViewComponent = ComponentType<StatusBarViewProps>;

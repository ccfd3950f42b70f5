import type { ComponentType } from 'react';

/** Vibrates once whenever `id` changes, except to "false". Works without the JavaScript thread. */
export type HapticViewProps = { id: string; vibrationType: string };

export type HapticViewComponent = ComponentType<HapticViewProps>;

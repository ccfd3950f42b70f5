import type { ComponentType, PropsWithChildren } from 'react';

/** Tells all components inside how large the screen is, and what of it the phone's own bars cover. */
export type SafeAreaProviderComponent = ComponentType<PropsWithChildren>;

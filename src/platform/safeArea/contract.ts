import type { ComponentType, PropsWithChildren } from 'react';

/** Tells the components inside it how large the screen is, and how much of it the phone's own bars cover. */
export type SafeAreaProviderComponent = ComponentType<PropsWithChildren>;

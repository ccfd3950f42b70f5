import type { ComponentType, PropsWithChildren } from 'react';

/** Provides the size of the screen, and of the parts that the phone's own bars cover. */
export type SafeAreaProviderComponent = ComponentType<PropsWithChildren>;

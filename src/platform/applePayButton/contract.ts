import type { ComponentType } from 'react';

type ApplePayButtonProps = { onPress: () => void; testID?: string };

/**
 * Apple's own button: black, with square corners, and as wide as its parent. Apple also provides its text.
 */
export type ApplePayButtonComponent = ComponentType<ApplePayButtonProps>;

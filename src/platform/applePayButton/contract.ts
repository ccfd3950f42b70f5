import type { ComponentType } from 'react';

type ApplePayButtonProps = { onPress: () => void; testID?: string };

/** Apple's own button: black, square, and as wide as its parent. Apple also provides its text. */
export type ApplePayButtonComponent = ComponentType<ApplePayButtonProps>;

import type { ComponentType } from 'react';

type ApplePayButtonProps = { onPress: () => void; testID?: string };

/** Apple's own button, black and square, as wide as its parent. Its words are Apple's. */
export type ApplePayButtonComponent = ComponentType<ApplePayButtonProps>;

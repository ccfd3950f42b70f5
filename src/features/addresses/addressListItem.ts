import type { AddressDisplay } from './addressDisplay';

/** A row in the list of saved addresses. Each optional function adds a button to it. */
export type AddressListItem = {
  address: AddressDisplay;
  isSelected: boolean;
  isDefault: boolean;
  /** The address is incomplete, so the shop can't deliver to it. */
  isInvalid?: boolean;
  testID?: string;
  onPress: () => void;
  onSetDefaultPress?: () => void;
  onEditPress?: () => void;
  onDeletePress?: () => void;
};

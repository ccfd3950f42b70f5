import type { AddressDisplay } from './addressDisplay';

/** One row of the saved addresses. What it offers beside the choice depends on the picker. */
export type AddressListItem = {
  address: AddressDisplay;
  isSelected: boolean;
  isDefault: boolean;
  /** The shop can't deliver to it as it stands. */
  isInvalid?: boolean;
  testID?: string;
  onPress: () => void;
  onSetDefaultPress?: () => void;
  onEditPress?: () => void;
  onDeletePress?: () => void;
};

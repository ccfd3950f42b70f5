import { styleVariables } from '../../../ui/styleVariables';

const { $unit } = styleVariables;

const side = (unitsAbove: number, unitsBelow: number, unitsLeft: number, unitsRight: number) => ({
  top: unitsAbove * $unit,
  bottom: unitsBelow * $unit,
  left: unitsLeft * $unit,
  right: unitsRight * $unit,
});

/** How far the touch areas of a row reach beyond the visible texts, without blocking each other. */
export const hitSlops = {
  mark: side(3, 3, 2, 1),
  // Reaches down to the lower edge of the row's buttons, which are in front of it.
  address: { ...side(3, 0, 0, 2), bottom: 5 * $unit + 12 },
  setDefault: side(3.5, 3, 2, 2),
  edit: side(3.5, 3, 3, 0),
  delete: side(3.5, 3, 0, 2),
};

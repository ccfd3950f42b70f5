import { styleVariables } from '../../../ui/styleVariables';

const { $unit } = styleVariables;

const side = (unitsAbove: number, unitsBelow: number, unitsLeft: number, unitsRight: number) => ({
  top: unitsAbove * $unit,
  bottom: unitsBelow * $unit,
  left: unitsLeft * $unit,
  right: unitsRight * $unit,
});

/** How far the targets of a row reach beyond what is drawn, without taking each other's touches. */
export const hitSlops = {
  mark: side(3, 3, 2, 1),
  // Down to the end of the actions line, whose buttons lie over it.
  address: { ...side(3, 0, 0, 2), bottom: 5 * $unit + 12 },
  setDefault: side(3.5, 3, 2, 2),
  edit: side(3.5, 3, 3, 0),
  delete: side(3.5, 3, 0, 2),
};

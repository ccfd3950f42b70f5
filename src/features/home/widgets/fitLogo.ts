import { styleVariables } from '../../../ui/styleVariables';

const LARGEST_HEIGHT = styleVariables.$unit * 4;

/** Scales a banner's logo down to `LARGEST_HEIGHT`, and keeps its proportions. */
export const fitLogo = ({ width, height }: { width: number; height: number }) => {
  const drawnHeight = Math.min(height, LARGEST_HEIGHT);
  return { height: drawnHeight, width: height > 0 ? (drawnHeight * width) / height : 0 };
};

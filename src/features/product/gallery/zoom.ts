/** A picture enlarged about its focal point, then moved by its shift. Points, from its top left corner. */
export type Zoom = { scale: number; focalX: number; focalY: number; x: number; y: number };

type Size = { width: number; height: number };

/** What an enlarged picture goes back to; its focal point stays on the way. */
export const normal = { scale: 1, x: 0, y: 0 };
export const unzoomed: Zoom = { ...normal, focalX: 0, focalY: 0 };

export const DOUBLE_TAP_ZOOM_SCALE = 2;
const MINIMUM_ZOOM = 1;
const MAXIMUM_ZOOM = 4;
/** Fingers may go further than the picture stays. */
const ZOOM_FEEDBACK_RATIO = 1.5;

const clamp = (value: number, lowest: number, highest: number) => {
  'worklet';
  return Math.min(highest, Math.max(lowest, value));
};

/** How much fingers ask for. Below 1, which only the full screen knows, they close it. */
export const followPinch = (
  initialScale: number,
  gestureScale: number,
  isFullScreen: boolean,
): number => {
  'worklet';
  const lowest = isFullScreen ? MINIMUM_ZOOM / ZOOM_FEEDBACK_RATIO : MINIMUM_ZOOM;
  return clamp(initialScale * gestureScale, lowest, MAXIMUM_ZOOM * ZOOM_FEEDBACK_RATIO);
};

/** What a picture keeps of it when the fingers leave. */
export const settleScale = (scale: number): number => {
  'worklet';
  return clamp(scale, MINIMUM_ZOOM, MAXIMUM_ZOOM);
};

/** One axis of a drag: how far the picture moves before its own edge shows, and what is left over. */
const dragAxis = (wanted: number, scale: number, focal: number, length: number) => {
  'worklet';
  const room = Math.max(0, scale - 1);
  const moved = clamp(wanted, 0 - (length - focal) * room, focal * room);
  return { moved, rest: wanted - moved };
};

/** Moves an enlarged picture within its edges. What is left of the way down or up scrolls the gallery. */
export const dragPicture = (
  { scale, focalX, focalY }: Zoom,
  wanted: { x: number; y: number },
  size: Size,
): { x: number; y: number; restY: number } => {
  'worklet';
  const across = dragAxis(wanted.x, scale, focalX, size.width);
  const down = dragAxis(wanted.y, scale, focalY, size.height);
  return { x: across.moved, y: down.moved, restY: down.rest };
};

/** The same as a shift of the enlarged picture's centre, which is what transforms know. */
export const getCentreShift = (
  { scale, focalX, focalY, x, y }: Zoom,
  size: Size,
): { x: number; y: number } => {
  'worklet';
  return {
    x: x + (focalX - size.width / 2) * (1 - scale),
    y: y + (focalY - size.height / 2) * (1 - scale),
  };
};

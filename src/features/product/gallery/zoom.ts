/**
 * A picture is scaled around its focal point, and then moved by `x` and `y`. The focal point is measured from
 * the picture's top left corner, in points.
 */
export type Zoom = { scale: number; focalX: number; focalY: number; x: number; y: number };

type Size = { width: number; height: number };

/**
 * A picture's normal size and position. The focal point is left out, because it must not change during the
 * animation back.
 */
export const normal = { scale: 1, x: 0, y: 0 };
export const unzoomed: Zoom = { ...normal, focalX: 0, focalY: 0 };

export const DOUBLE_TAP_ZOOM_SCALE = 2;
const MINIMUM_ZOOM = 1;
const MAXIMUM_ZOOM = 4;
/** During a pinch, the scale may exceed its limits by this factor. */
const ZOOM_FEEDBACK_RATIO = 1.5;

const clamp = (value: number, lowest: number, highest: number) => {
  'worklet';
  return Math.min(highest, Math.max(lowest, value));
};

/** The scale during a pinch. In full screen it can fall below 1, which closes the full screen. */
export const followPinch = (
  initialScale: number,
  gestureScale: number,
  isFullScreen: boolean,
): number => {
  'worklet';
  const lowest = isFullScreen ? MINIMUM_ZOOM / ZOOM_FEEDBACK_RATIO : MINIMUM_ZOOM;
  return clamp(initialScale * gestureScale, lowest, MAXIMUM_ZOOM * ZOOM_FEEDBACK_RATIO);
};

/** The scale that a picture keeps after a pinch. */
export const settleScale = (scale: number): number => {
  'worklet';
  return clamp(scale, MINIMUM_ZOOM, MAXIMUM_ZOOM);
};

/**
 * Splits a drag along one axis. `moved` is how far the picture moves until its edge shows, and `rest` is what
 * is left of the drag.
 */
const dragAxis = (wanted: number, scale: number, focal: number, length: number) => {
  'worklet';
  const room = Math.max(0, scale - 1);
  const moved = clamp(wanted, 0 - (length - focal) * room, focal * room);
  return { moved, rest: wanted - moved };
};

/**
 * Moves an enlarged picture until its edge shows. The rest of a vertical drag (`restY`) scrolls the gallery.
 */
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

/**
 * React Native scales a picture around its centre. This is how far to move the picture, so that it looks
 * scaled around its focal point instead.
 */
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

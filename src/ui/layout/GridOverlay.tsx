type GridOverlayProps = { defaultIsOverlayVisible?: boolean };

/** In special builds, designers see a layout grid over each screen. The shipped app has none. */
export function GridOverlay(_props: GridOverlayProps) {
  return null;
}

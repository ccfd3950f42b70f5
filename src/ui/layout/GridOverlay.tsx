type GridOverlayProps = { defaultIsOverlayVisible?: boolean };

/** The grid that designers lay over a screen in builds of their own; the shipped app draws none. */
export function GridOverlay(_props: GridOverlayProps) {
  return null;
}

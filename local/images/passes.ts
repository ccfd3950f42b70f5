/** One gradient for all folds: a ridge that is highest in its middle. */
export const CREASE =
  '<linearGradient id="crease"><stop offset="0" stop-color="#fff" stop-opacity="0"/><stop offset=".5" stop-color="#fff"/><stop offset="1" stop-color="#fff" stop-opacity="0"/></linearGradient>';

const SHAPES = 'path,circle,ellipse,rect,line,text';
/** Only what bears this class shows, and the shapes that it refers to. */
const only = (layer: string) =>
  `${SHAPES}{display:none}.c,.p,.v,.h,.o{display:none}.s,.${layer}{display:inline;shape-rendering:crispEdges}`;

/** The pictures that a drawing consists of, as styles that show one of them. */
export const PASSES = {
  colors: '.p,.v,.h,.o{display:none}',
  parts: only('p'),
  bodies: only('v'),
  folds: only('h').replace(';shape-rendering:crispEdges', ''),
  sketch: '.p,.v,.h{display:none}',
};

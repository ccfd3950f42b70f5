/** The gradient of all creases: a ridge that is highest in its middle. */
export const CREASE =
  '<linearGradient id="crease"><stop offset="0" stop-color="#fff" stop-opacity="0"/><stop offset=".5" stop-color="#fff"/><stop offset="1" stop-color="#fff" stop-opacity="0"/></linearGradient>';

const SHAPES = 'path,circle,ellipse,rect,line,text';
/** Shows only elements with this class, and the shapes that they refer to. */
const only = (layer: string) =>
  `${SHAPES}{display:none}.c,.p,.v,.h,.o{display:none}.s,.${layer}{display:inline;shape-rendering:crispEdges}`;

/** Each style shows one layer of a drawing. */
export const PASSES = {
  colors: '.p,.v,.h,.o{display:none}',
  parts: only('p'),
  bodies: only('v'),
  folds: only('h').replace(';shape-rendering:crispEdges', ''),
  sketch: '.p,.v,.h{display:none}',
};

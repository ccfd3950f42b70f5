// Lays out the app's native views from top to bottom. It ignores widths and line breaks, which is enough to
// tell what the keyboard covers.

const edges = (props, kind) =>
  ['Top', 'Bottom'].map(
    (side) => props[kind + side] ?? props[`${kind}Vertical`] ?? props[kind] ?? 0,
  );
const sum = (numbers) => numbers.reduce((total, number) => total + number, 0);
const isRow = ({ props }) => props.flexDirection === 'row';
const isInFlow = ({ props }) => props.position !== 'absolute' && props.display !== 'none';
const isScrollView = ({ family }) => family.name === 'RCTScrollView';
/** The height that a view needs for its content. */
function heightOf(view) {
  const { family, props, children } = view;
  if (Number.isFinite(props.height)) return props.height;
  if (isScrollView(view)) return 0;
  if (/Text$/.test(family.name)) return props.lineHeight ?? 17;
  const heights = children.filter(isInFlow).map((child) => heightOf(child) + marginOf(child));
  const content = isRow(view) ? Math.max(0, ...heights) : sum(heights);
  return Math.max(content + sum(edges(props, 'padding')), props.minHeight ?? 0);
}
const marginOf = ({ props }) => sum(edges(props, 'margin'));

/** Returns each view's frame in the window. `offsets` tells how far each scroll view should be scrolled. */
export function layOut(root, screen, offsets) {
  const frames = new Map();

  function place(view, y, height) {
    const { family, props, children } = view;
    frames.set(family, { ...screen, y, height });
    const [paddingTop, paddingBottom] = edges(props, 'padding');
    const inner = height - paddingTop - paddingBottom;
    const inFlow = children.filter(isInFlow);
    // Views with `flex` share what the others leave.
    const basisOf = (child) => (child.props.flex > 0 ? 0 : heightOf(child));
    const growthOf = ({ props: { flex, flexGrow = 0 } }) => flex ?? flexGrow;
    const free = inner - sum(inFlow.map((child) => basisOf(child) + marginOf(child)));
    const growth = sum(inFlow.map(growthOf));
    let top = y + paddingTop;
    for (const child of children) {
      const [before] = edges(child.props, 'margin');
      // A sheet is a window of its own.
      if (child.props.windowOverlay) place(child, screen.y, screen.height);
      else if (!isInFlow(child))
        place(child, y + (child.props.top || 0), child.props.height ?? height);
      else if (isRow(view))
        place(child, top + before, Math.max(heightOf(child), inner - marginOf(child)));
      else {
        const share = growthOf(child) > 0 ? (Math.max(0, free) * growthOf(child)) / growth : 0;
        const own = basisOf(child) + share;
        const offset = isScrollView(view) ? Math.min(offsets.get(family)?.y ?? 0, own - height) : 0;
        place(child, top + before - Math.max(0, offset), own);
        top += own + marginOf(child);
      }
    }
  }

  root.forEach((view) => place(view, screen.y, screen.height));
  return frames;
}

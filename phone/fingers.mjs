// The customer's fingers, and the native side of `react-native-gesture-handler`. The rules by which an iPhone
// chooses between gestures are those of `RNGestureHandler.mm` and `RNPanHandler.m`.

const screen = { width: 390, height: 844 };
/** In points. After this distance, a scroll view begins to scroll. */
const scrollSlop = 10;
const [began, active, ended] = [2, 4, 5];
const threads = { ui: 1, script: 4 };

/** Whether a gesture reacts to a touch at this position. A negative `hitSlop` makes its area smaller. */
function isTouched({ config }, { x, y }) {
  const { left = 0, right = 0, top = 0, bottom = 0, width } = config.hitSlop ?? {};
  const end = width ?? screen.width + right;
  return (
    config.enabled !== false && x >= -left && x <= end && y >= -top && y <= screen.height + bottom
  );
}

/** Whether the finger has left the gesture's `active` or `fail` range. */
const leaves = ({ config }, range, moved) =>
  Object.entries(moved).some(
    ([axis, distance]) =>
      distance < (config[`${range}Offset${axis}Start`] ?? -Infinity) ||
      distance > (config[`${range}Offset${axis}End`] ?? Infinity),
  );
/** Only scroll views have an `axis`. */
const canBegin = (gesture, moved) =>
  gesture.axis
    ? Math.abs(moved[gesture.axis]) >= scrollSlop
    : leaves(gesture, 'active', moved) ||
      Math.hypot(moved.X, moved.Y) >= (gesture.config.minDist ?? Infinity);

const names = ({ config }, relation, { tag }) => Boolean(config[relation]?.includes(tag));
const waitsFor = (gesture, other) =>
  names(gesture, 'waitFor', other) || names(other, 'blocksHandlers', gesture);
const canShare = (gesture, other) =>
  names(gesture, 'simultaneousHandlers', other) || names(other, 'simultaneousHandlers', gesture);

/** Returns the gestures that begin during a slow drag. The first one cancels those that can't share the drag. */
function findBegun(gestures, x, y) {
  const length = Math.hypot(x, y);
  const begun = new Set();
  let possible = gestures;
  for (let distance = 1; distance <= length; distance += 1) {
    const moved = { X: (x * distance) / length, Y: (y * distance) / length };
    possible = possible.filter((gesture) => begun.has(gesture) || !leaves(gesture, 'fail', moved));
    const next = possible.find(
      (gesture) =>
        !begun.has(gesture) &&
        canBegin(gesture, moved) &&
        !possible.some((other) => waitsFor(gesture, other)),
    );
    if (next) {
      begun.add(next);
      possible = possible.filter((other) => other === next || canShare(next, other));
    }
  }
  return begun;
}

export function createFingers({ views, sendToWorklets, emit, complain }) {
  const gestures = new Map();
  const modules = {
    RNGestureHandlerModule: {
      createGestureHandler: (kind, tag, config) => void gestures.set(tag, { kind, tag, config }),
      updateGestureHandler: (tag, config) => void Object.assign(gestures.get(tag), { config }),
      dropGestureHandler: (tag) => void gestures.delete(tag),
      attachGestureHandler(tag, target, thread) {
        const { kind, config } = Object.assign(gestures.get(tag), { target, thread });
        if (thread !== threads.script) return;
        // The Babel plugin of `react-native-worklets` recognises callbacks only in a chain of calls that begins
        // with `Gesture`. Others need the directive 'worklet'.
        complain(`This ${kind} runs on the script thread: ${JSON.stringify(config)}`);
      },
    },
  };
  const findGestures = (kind, { family }) =>
    [...gestures.values()].filter(
      (gesture) => gesture.kind === `${kind}GestureHandler` && gesture.target === family.tag,
    );

  /** Sends the events of a whole gesture. */
  function play({ tag, target, thread }, values) {
    const event = { handlerTag: tag, numberOfPointers: 1, velocityX: 0, velocityY: 0, ...values };
    const send = (name, states) =>
      thread === threads.ui
        ? sendToWorklets(target, name, { ...event, ...states })
        : emit(name, { ...event, ...states });
    send('onGestureHandlerStateChange', { oldState: 0, state: began });
    send('onGestureHandlerStateChange', { oldState: began, state: active });
    send('onGestureHandlerEvent', { state: active });
    send('onGestureHandlerStateChange', { oldState: active, state: ended });
  }

  return {
    modules,
    /** Moves a finger slowly by `x` and `y`. `from` is its first position on the screen. */
    drag(view, { x = 0, y = 0, from = { x: 195, y: 300 } }) {
      const possible = views.findPath(view).flatMap((around) => {
        const [scroll = { config: {} }] = findGestures('NativeView', around);
        const axis = views.getScrollAxis(around);
        const pans = findGestures('Pan', around).filter((pan) => isTouched(pan, from));
        return [...(axis ? [{ ...scroll, axis, view: around }] : []), ...pans];
      });
      for (const gesture of findBegun(possible, x, y)) {
        if (gesture.axis) views.scrollBy(gesture.view, x, y);
        else play(gesture, { translationX: x, translationY: y });
      }
    },
    /** Moves two fingers apart until their distance is `scale` times as large. */
    pinch(view, scale) {
      const [gesture] = findGestures('Pinch', view);
      play(gesture, { scale, focalX: 195, focalY: 300, numberOfPointers: 2 });
    },
  };
}

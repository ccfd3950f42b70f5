// The native side of the app's views: keeps them, reports their sizes, and touches them.
import { layOut } from './layout.mjs';

const { performance } = globalThis;
const screen = { x: 0, y: 0, width: 390, height: 844 };
/**
 * Takes the place of a real layout. Scroll views and views with `flex: 1` fill the screen. Others have the
 * height in their style, or 200 points.
 */
const frameOf = ({ family, props }) =>
  props.flex === 1 || family.name === 'RCTScrollView'
    ? screen
    : { ...screen, height: Number.isFinite(props.height) ? props.height : 200 };
const insets = { top: 47, right: 0, bottom: 34, left: 0 };

/**
 * `sendToWorklets` also sends each event to the UI thread's runtime. `natives` plays views that do more than
 * others, by their types: `render` is called after each render, `receive` for each command of the app.
 */
export function createViews(screenReader, sendToWorklets, natives) {
  let root = [];
  let handleEvent;
  let touches = 0;
  const reported = new WeakSet();
  function send({ family }, type, event) {
    sendToWorklets(family.tag, type, event);
    handleEvent(family.instance, type, event);
  }
  const create = (family, props, children) => ({ family, props, children });
  function measure(view, ...answers) {
    const { width, height } = frameOf(view);
    answers.at(-1)(0, 0, width, height, 0, 0);
  }

  /** Finds all views for which `isIt` is true, each with its screen. Skips hidden views. */
  function findViews(isIt, views = root, screen = undefined) {
    return views.flatMap((view) => {
      const { family, props, children } = view;
      if (props.activityState === 0 || props.display === 'none') return [];
      const own = family.name === 'RNSScreen' ? view : screen;
      return [...(isIt(view) ? [{ view, screen: own }] : []), ...findViews(isIt, children, own)];
    });
  }

  /** The axis along which a view scrolls. */
  const getScrollAxis = ({ family, children }) => {
    if (family.name !== 'RCTScrollView') return undefined;
    return children.at(-1)?.props.flexDirection === 'row' ? 'X' : 'Y';
  };
  /** How far each scroll view is scrolled. */
  const offsets = new WeakMap();
  /** The view's real place in the window. */
  const placeOf = (view) => layOut(root, screen, offsets).get(view.family) ?? frameOf(view);

  /** The view and those around it, from the inside out. */
  function findPath(view, views = root) {
    for (const one of views) {
      if (one.family === view.family) return [one];
      const inner = findPath(view, one.children);
      if (inner.length > 0) return [...inner, one];
    }
    return [];
  }

  /** Sends the first events of a view that has just been rendered. */
  function follow(view) {
    const { family, props, children } = view;
    natives[family.name]?.render(view);
    if (!reported.has(family)) {
      reported.add(family);
      setTimeout(() => {
        if (props.onLayout) send(view, 'topLayout', { layout: frameOf(view) });
        if (family.name === 'RNCSafeAreaProvider') {
          send(view, 'topInsetsChange', { insets, frame: screen });
        }
      }, 0);
    }
    children.forEach(follow);
  }

  /** React Native's renderer calls these functions by their names. */
  const renderer = {
    createNode: (tag, name, _root, props, instance) =>
      create({ tag, name, instance }, { ...props }, []),
    cloneNodeWithNewProps: ({ family, props, children }, changed) =>
      create(family, { ...props, ...changed }, children),
    cloneNodeWithNewChildren: ({ family, props }) => create(family, props, []),
    cloneNodeWithNewChildrenAndProps: ({ family, props }, changed) =>
      create(family, { ...props, ...changed }, []),
    createChildSet: () => [],
    appendChild: ({ children }, child) => void children.push(child),
    appendChildToSet: (children, child) => void children.push(child),
    completeRoot(_root, children) {
      root = children;
      root.forEach(follow);
      screenReader.follow(root);
    },
    registerEventHandler: (handler) => void (handleEvent = handler),
    measure,
    measureInWindow(view, answer) {
      const { x, y, width, height } = placeOf(view);
      answer(x, y, width, height);
    },
    measureLayout(view, ancestor, _onFailure, answer) {
      const { x, y, width, height } = placeOf(view);
      const from = placeOf(ancestor);
      answer(x - from.x, y - from.y, width, height);
    },
    getBoundingClientRect: (view) => Object.values(frameOf(view)),
    findShadowNodeByTag_DEPRECATED: (tag) => findViews(({ family }) => family.tag === tag)[0]?.view,
    dispatchCommand(view, command, values) {
      if (command === 'scrollTo') offsets.set(view.family, { x: values[0], y: values[1] });
      natives[view.family.name]?.receive(view, command, values);
    },
    sendAccessibilityEvent: screenReader.enter,
    setNativeProps() {},
    setIsJSResponder() {},
    unstable_DefaultEventPriority: 32,
    unstable_DiscreteEventPriority: 2,
    unstable_getCurrentEventPriority: () => 32,
  };

  const textOf = ({ props, children }) => props.text ?? children.map(textOf).join('');
  /** `name` can be the view's test id, label or text. */
  const isCalled = (name) => (view) =>
    view.props.testID === name ||
    view.props.accessibilityLabel === name ||
    (/Text$/.test(view.family.name) && textOf(view) === name);

  return {
    renderer,
    send,
    /** Finds the first view with this name on the topmost screen that has one. Skips disabled views. */
    find(name) {
      const found = findViews(isCalled(name)).filter(
        ({ view }) => !view.props.accessibilityState?.disabled,
      );
      return found.find(({ screen }) => screen === found.at(-1).screen)?.view;
    },
    isMounted(view) {
      const isIn = (views) =>
        views.some(({ family, children }) => family === view.family || isIn(children));
      return isIn(root);
    },
    read: textOf,
    texts: () => root.map(textOf).join(' '),
    press(view) {
      // Two presses in a row are at different places, because the app ignores a quick second tap at the same
      // place.
      touches += 1;
      const pageY = (touches % 2) * 100 + 5;
      const touch = { identifier: 0, pageX: 5, pageY, timestamp: performance.now() };
      const event = (held) => ({ ...touch, touches: held, changedTouches: [touch] });
      send(view, 'topTouchStart', event([touch]));
      setTimeout(() => send(view, 'topTouchEnd', event([])), 150);
    },
    findPath,
    placeOf,
    getScrollAxis,
    /** Moves the content of a scroll view with the finger. */
    scrollBy(view, x, y) {
      const offset = offsets.get(view.family) ?? { x: 0, y: 0 };
      const contentOffset = { x: Math.max(0, offset.x - x), y: Math.max(0, offset.y - y) };
      offsets.set(view.family, contentOffset);
      const contentSize = { width: 5 * screen.width, height: 5 * screen.height };
      const event = { contentOffset, contentSize, layoutMeasurement: screen };
      for (const type of ['topScrollBeginDrag', 'topScroll', 'topScrollEndDrag']) {
        send(view, type, event);
      }
    },
    /** Scrolls the frontmost list to its end, if there is a list yet. */
    scrollToEnd() {
      const view = findViews((one) => getScrollAxis(one) === 'Y').at(-1)?.view;
      const rows = view?.children.at(-1)?.children;
      if (!rows) return;
      const height = rows.reduce((sum, row) => sum + frameOf(row).height, 0);
      send(view, 'topScroll', {
        contentOffset: { x: 0, y: height - screen.height },
        contentSize: { width: screen.width, height },
        layoutMeasurement: screen,
      });
    },
  };
}

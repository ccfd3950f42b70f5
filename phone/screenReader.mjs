// What a screen reader finds in the native views, and what it says by itself.

const isInput = ({ family }) => family.name.includes('TextInput');
const isText = ({ family }) => family.name === 'RCTText';
const isLive = ({ props }) => /polite|assertive/.test(props.accessibilityLiveRegion);
/** A view that draws nothing is left out, and its live region with it. */
const isKept = (view) =>
  isText(view) ||
  view.props.collapsable === false ||
  Boolean(view.props.nativeID ?? view.props.testID ?? view.props.backgroundColor);
/** An open sheet in a window of its own: both phones keep their screen readers in it. */
const isWindow = ({ family, props }) =>
  family.name === 'BottomSheetView' && props.windowOverlay && props.index > 0;

/** In milliseconds, for who is used to listen. */
const LETTER_TIME = 40;

export function createScreenReader(platform) {
  const isPhoneOfApple = platform === 'ios';
  let root = [];
  /** The texts of Android's live regions. */
  let live = new Map();
  /** What it has said since the last press, and is still to say: each begins when the one before ends. */
  let speech = [];

  const isHidden = ({ props }) =>
    props.activityState === 0 ||
    props.display === 'none' ||
    (isPhoneOfApple
      ? props.accessibilityElementsHidden === true
      : props.importantForAccessibility === 'no-hide-descendants');

  const textOf = ({ props, children }) => props.text ?? children.map(textOf).join('');
  const isStop = (view) =>
    isInput(view) || (isText(view) && isPhoneOfApple)
      ? view.props.accessible !== false
      : view.props.accessible === true;

  /** Without a name of its own, the texts in it are one. Android leaves out what is a stop of its own. */
  function nameOf(view) {
    const { accessibilityLabel } = view.props;
    if (accessibilityLabel) return accessibilityLabel;
    if (isText(view)) return textOf(view);
    return view.children
      .filter((child) => !isHidden(child) && (isPhoneOfApple || !isStop(child)))
      .map(nameOf)
      .filter(Boolean)
      .join(', ');
  }

  function describe(view) {
    const { role, accessibilityRole, accessibilityValue, accessibilityHint, text } = view.props;
    const states = Object.entries(view.props.accessibilityState ?? {});
    return {
      view,
      role: role ?? accessibilityRole ?? (isInput(view) ? 'input' : 'text'),
      name: nameOf(view),
      value: accessibilityValue?.text ?? (isInput(view) ? text : undefined),
      hint: accessibilityHint,
      states: states.filter(([, is]) => is === true).map(([state]) => state),
    };
  }

  const findWindows = (views) =>
    views
      .filter((view) => !isHidden(view))
      .flatMap((view) => [...(isWindow(view) ? [view] : []), ...findWindows(view.children)]);

  /** From stop to stop. On iOS nothing within a stop is another one. */
  function listStops(views = [findWindows(root).at(-1) ?? root].flat(), isWithin = false) {
    return views
      .filter((view) => !isHidden(view))
      .flatMap((view) => {
        const isOne = isStop(view) || (isText(view) && !isWithin);
        const own = isOne ? [describe(view)] : [];
        const isLast = isText(view) || (isOne && isPhoneOfApple);
        return isLast ? own : [...own, ...listStops(view.children, isWithin || isOne)];
      });
  }

  const listLive = (views) =>
    views
      .filter((view) => !isHidden(view))
      .flatMap((view) =>
        isLive(view) && isKept(view) ? [[view.family, textOf(view)]] : listLive(view.children),
      );

  const say = (text) => {
    const begin = Math.max(Date.now(), speech.at(-1)?.end ?? 0);
    speech.push({ text, end: begin + text.length * LETTER_TIME });
  };
  /** What it hasn't said to the end by now is never heard. */
  const fallSilent = () => {
    speech = speech.filter(({ end }) => end <= Date.now());
  };

  /** VoiceOver drops everything for a message that isn't to wait. */
  const announceForAccessibilityWithOptions = (message, { queue }) => {
    if (!queue) fallSilent();
    say(message);
  };
  return {
    /** The modules by which the app has something said. */
    modules: {
      AccessibilityInfo: { announceForAccessibility: say },
      AccessibilityManager: {
        announceForAccessibility: (message) => announceForAccessibilityWithOptions(message, {}),
        announceForAccessibilityWithOptions,
      },
    },
    /** The app has drawn. */
    follow(views) {
      root = views;
      if (isPhoneOfApple) return;
      const before = live;
      live = new Map(listLive(root));
      for (const [region, text] of live) if (text && text !== before.get(region)) say(text);
    },
    /** The app leads it to a view. There it falls silent, and reads that out. */
    enter({ family }) {
      const stop = listStops().find(({ view }) => view.family === family);
      // On iOS a text holds what can be reached, and can't be reached itself.
      const isReached = stop && !(isPhoneOfApple && isText(stop.view));
      fallSilent();
      say(isReached ? stop.name : 'Nothing that can be reached');
    },
    /** By its role and name, such as "button Retry", or with its value behind a colon as well. */
    findStop: (text) =>
      listStops().find(({ role, name, value }) =>
        [`${role} ${name}`, `${role} ${name}: ${value}`].includes(text),
      ),
    /** How often it has said this to the end since the last press. Nobody knows before it is silent. */
    count: (message) =>
      speech.some(({ end }) => end > Date.now())
        ? 0
        : speech.filter(({ text }) => text === message).length,
    forget: () => void (speech = []),
  };
}

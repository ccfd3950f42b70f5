// A simulated screen reader: what it finds in the native views, and what it announces by itself.

const isInput = ({ family }) => family.name.includes('TextInput');
const isText = ({ family }) => family.name === 'RCTText';
const isLive = ({ props }) => /polite|assertive/.test(props.accessibilityLiveRegion);
/** Whether the view exists natively. React Native leaves out plain containers, even live regions. */
const isKept = (view) =>
  isText(view) ||
  view.props.collapsable === false ||
  Boolean(view.props.nativeID ?? view.props.testID ?? view.props.backgroundColor);
/** An open sheet is a separate window. The screen readers of both platforms stay inside it. */
const isWindow = ({ family, props }) =>
  family.name === 'BottomSheetView' && props.windowOverlay && props.index > 0;

/** In milliseconds, at the speed of an experienced listener. */
const LETTER_TIME = 40;

export function createScreenReader(platform) {
  const isPhoneOfApple = platform === 'ios';
  let root = [];
  /** The texts of Android's live regions. */
  let live = new Map();
  /**
   * The announcements since the last `forget`, including those that still wait. Interrupted ones are removed.
   */
  let speech = [];
  /** When Android's screen reader got each announcement the last time. */
  const received = new Map();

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

  /**
   * The view's label, or else the texts inside the view. On Android, focusable elements inside the view don't
   * count.
   */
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

  const frontWindow = () => [findWindows(root).at(-1) ?? root].flat();

  /**
   * The elements that can be focused, in their order. On iOS, an element inside a focusable one can't be
   * focused.
   */
  function listStops(views = frontWindow(), isWithin = false) {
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
        isLive(view) && isKept(view) ? [[view.family, nameOf(view)]] : listLive(view.children),
      );

  const say = (text) => {
    const begin = Math.max(Date.now(), speech.at(-1)?.end ?? 0);
    speech.push({ text, end: begin + text.length * LETTER_TIME });
  };
  /**
   * Android leaves out a text that it is already reading, that still waits, or that it got less than a second
   * ago, even if the text was interrupted.
   */
  const sayOnce = (text) => {
    const now = Date.now();
    const isKnown =
      speech.some((said) => said.text === text && said.end > now) ||
      now - received.get(text) < 1000;
    if (isKnown) return;
    received.set(text, now);
    say(text);
  };
  /** Stops the current announcement, and removes those that still wait. */
  const fallSilent = () => {
    speech = speech.filter(({ end }) => end <= Date.now());
  };

  /** An announcement without `queue` interrupts VoiceOver. */
  const announceForAccessibilityWithOptions = (message, { queue }) => {
    if (!queue) fallSilent();
    say(message);
  };
  return {
    /** The native modules through which the app makes announcements. */
    modules: {
      AccessibilityInfo: { announceForAccessibility: sayOnce },
      AccessibilityManager: {
        announceForAccessibility: (message) => announceForAccessibilityWithOptions(message, {}),
        announceForAccessibilityWithOptions,
      },
    },
    /** Called after each render. */
    follow(views) {
      root = views;
      if (isPhoneOfApple) return;
      const before = live;
      live = new Map(listLive(root));
      const inFront = new Map(listLive(frontWindow()));
      for (const [region, text] of live) {
        if (text && text !== before.get(region) && inFront.has(region)) sayOnce(text);
      }
    },
    /** The app moves the focus to a view. The screen reader stops speaking, and reads that view out. */
    enter({ family }) {
      const stop = listStops().find(({ view }) => view.family === family);
      // On iOS, the app can't move the focus to a `Text`.
      const isReached = stop && !(isPhoneOfApple && isText(stop.view));
      fallSilent();
      say(isReached ? stop.name : 'Nothing that can be reached');
    },
    /** Finds an element by "role name", such as "button Retry", or by "role name: value". */
    findStop: (text) =>
      listStops().find(({ role, name, value }) =>
        [`${role} ${name}`, `${role} ${name}: ${value}`].includes(text),
      ),
    /**
     * How often this message was read to its end since the last `forget`. 0 while the screen reader is still
     * speaking.
     */
    count: (message) =>
      speech.some(({ end }) => end > Date.now())
        ? 0
        : speech.filter(({ text }) => text === message).length,
    forget: () => void (speech = []),
  };
}

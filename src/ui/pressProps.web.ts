/**
 * The shortest time for which a press is shown, in milliseconds. A tap can end before the browser paints it.
 */
const SHORTEST_LOOK = 100;

/**
 * Adds the key presses that browsers and React Native Web lack: Enter on links without a URL, and Space on
 * everything except buttons.
 */
const pressByKey = (event: KeyboardEvent) => {
  const element = event.currentTarget;
  if (!(element instanceof HTMLElement) || element !== event.target || event.repeat) {
    return;
  }
  const role = element.getAttribute('role');
  const isForgotten =
    event.key === 'Enter'
      ? role === 'link' && element.tagName !== 'A'
      : event.key === ' ' && role !== 'button' && element.tagName !== 'BUTTON';
  if (isForgotten) {
    // Otherwise the space bar would scroll the page.
    event.preventDefault();
    event.stopPropagation();
    element.click();
  }
};

type Choice = { accessibilityRole?: string; role?: string; 'aria-selected'?: boolean | null };

const choiceByRole: Partial<Record<string, string>> = {
  button: 'aria-pressed',
  menuitem: 'aria-current',
};

/** Replaces `aria-selected`, which browsers ignore on buttons and menu items. */
export const selectedStateProps = ({
  accessibilityRole,
  role = accessibilityRole ?? 'button',
  'aria-selected': isChosen,
}: Choice) => {
  const state = choiceByRole[role];
  return state && typeof isChosen === 'boolean' ? { [state]: isChosen } : {};
};

/** By default, React Native Web waits before it shows a press, in case the finger is about to scroll. */
export const webPressProps = {
  delayPressIn: 0,
  delayPressOut: SHORTEST_LOOK,
  onKeyDown: pressByKey,
};

/** React Native Web's `Text` has no `onPressIn` and `onPressOut`. */
export const textPressProps = (setIsPressed: (isPressed: boolean) => void) => {
  const press = () => setIsPressed(true);
  const release = () => setIsPressed(false);
  return {
    onTouchStart: press,
    onTouchEnd: release,
    onTouchCancel: release,
    onMouseDown: press,
    onMouseUp: release,
    onMouseLeave: release,
    onKeyDown: pressByKey,
  };
};

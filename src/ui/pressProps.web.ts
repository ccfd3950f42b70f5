/** A tap can be over before the screen is drawn anew; phones keep the pressed look at least this long. */
const SHORTEST_LOOK = 100;

/** Browsers, and the library under them, press buttons by keyboard, but neither a link by "Enter" nor the rest by space. */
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
    // Space would scroll the page.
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

/** Browsers say of a tab that it is selected, but neither of a button nor of a menu's item. */
export const selectedStateProps = ({
  accessibilityRole,
  role = accessibilityRole ?? 'button',
  'aria-selected': isChosen,
}: Choice) => {
  const state = choiceByRole[role];
  return state && typeof isChosen === 'boolean' ? { [state]: isChosen } : {};
};

/** The library waits before it shows a press, in case the finger is about to scroll. */
export const webPressProps = {
  delayPressIn: 0,
  delayPressOut: SHORTEST_LOOK,
  onKeyDown: pressByKey,
};

/** Here a text hears of touches only as the page does. */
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

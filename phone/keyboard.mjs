// The phone's own keyboard. It opens for the focused input, and covers the lower part of the screen. Read in
// React Native's `ReactEditText.kt` and `ReactRootView.java`.

const screen = { width: 390, height: 844 };
const height = 336;
/** The height of the phone's navigation bar or home indicator. */
const bar = 34;
const top = screen.height - height;

/** `emit` sends an event to the script. */
export function createKeyboard({ platform, views, emit }) {
  const isPhoneOfApple = platform === 'ios';
  const attached = new WeakSet();
  let focused;
  let isOpen = false;

  function show(isShown) {
    if (isShown === isOpen) return;
    isOpen = isShown;
    const shown = { screenY: top, height: isPhoneOfApple ? height : height - bar };
    const endCoordinates = isShown ? shown : { screenY: screen.height, height: 0 };
    const event = { endCoordinates: { screenX: 0, width: screen.width, ...endCoordinates } };
    if (isPhoneOfApple) emit(isShown ? 'keyboardWillShow' : 'keyboardWillHide', event);
    setTimeout(() => emit(isShown ? 'keyboardDidShow' : 'keyboardDidHide', event), 50);
  }

  function blur(view) {
    if (focused?.family !== view.family) return;
    focused = undefined;
    views.send(view, 'topBlur', {});
    // The keyboard stays open if another input gets the focus at once.
    setTimeout(() => focused || show(false), 0);
  }

  function focus(view, canOpen = true) {
    if (focused?.family !== view.family) {
      if (focused) blur(focused);
      focused = view;
      views.send(view, 'topFocus', {});
    }
    if (canOpen) show(true);
  }

  return {
    /** The types of the native inputs. */
    inputs: ['AndroidTextInput', 'RCTSinglelineTextInputView', 'RCTMultilineTextInputView'],
    render(view) {
      if (attached.has(view.family)) return;
      attached.add(view.family);
      if (!view.props.autoFocus) return;
      setTimeout(() => {
        // On Android, the window of a new sheet can't have the focus yet, so no keyboard opens.
        const isInSheet = views.findPath(view).some(({ props }) => props.windowOverlay);
        focus(view, isPhoneOfApple || !isInSheet);
      }, 0);
    },
    receive(view, command) {
      if (command === 'focus') focus(view);
      if (command === 'blur') blur(view);
    },
    focus,
    /** Types the text, then presses the return key. */
    type(view, text) {
      focus(view);
      views.send(view, 'topChange', { text, eventCount: 1 });
      setTimeout(() => {
        views.send(view, 'topSubmitEditing', { text });
        if (view.props.submitBehavior !== 'submit') blur(view);
      }, 150);
    },
    /** Whether the keyboard is open, but covers no part of this view. */
    isBelow(view) {
      const place = views.placeOf(view);
      return isOpen && place.y >= 0 && place.y + place.height <= top;
    },
  };
}

/** The focused element's place in the document. The browser keeps it even if the element is removed. */
const place = document.createRange();

document.addEventListener('focusin', ({ target }) => {
  if (target instanceof Node) place.selectNode(target);
});

/** Whether the last input came from the keyboard. After a touch, `recoverLostFocus` would only cost time. */
let hasKeyboard = false;
const notice = ({ type }: Event) => {
  hasKeyboard = type === 'keydown';
};
window.addEventListener('keydown', notice, { capture: true });
window.addEventListener('pointerdown', notice, { capture: true });

export const isNavigatingByKeyboard = (): boolean => hasKeyboard;

/**
 * Whether the focus is lost because its element was removed or disabled, not because of Enter in a text
 * input.
 */
const isLost = () => {
  const last = place.startContainer.childNodes[place.startOffset];
  const isDisabled = last instanceof Element && last.matches(':disabled');
  // A button that was disabled for a while has lost the focus, too.
  const isButton = last instanceof HTMLButtonElement;
  const { activeElement } = document;
  return (
    (place.collapsed || isDisabled || isButton) && (activeElement === document.body || isDisabled)
  );
};

const enter = (view: Element): boolean => {
  const stop = '[tabindex="0"]';
  const first = view.matches(stop) ? view : view.querySelector(stop);
  if (first instanceof HTMLElement) first.focus({ preventScroll: true });
  return first === document.activeElement;
};

const enterNear = (area: Node | null, index: number): void => {
  if (!(area instanceof Element)) return;
  const rows = [...area.children];
  if ([...rows.slice(index), ...rows.slice(0, index).reverse()].some(enter)) return;
  const { parentElement } = area;
  enterNear(parentElement, [...(parentElement?.children ?? [])].indexOf(area));
};

/** Moves a lost focus to the next row, or else to the previous one, or else to something near them. */
export const recoverLostFocus = (): void => {
  if (hasKeyboard && isLost()) enterNear(place.startContainer, place.startOffset);
};

/** Around what has the focus. The browser keeps this place when that is taken off the page. */
const place = document.createRange();

document.addEventListener('focusin', ({ target }) => {
  if (target instanceof Node) place.selectNode(target);
});

/** A finger needs no focus, and shall not wait for the layout that one takes. */
let hasKeyboard = false;
const notice = ({ type }: Event) => {
  hasKeyboard = type === 'keydown';
};
window.addEventListener('keydown', notice, { capture: true });
window.addEventListener('pointerdown', notice, { capture: true });

export const isKeyboardInUse = (): boolean => hasKeyboard;

/** An input is also left by its own key, and then nothing has gone. */
const isLost = () => {
  const last = place.startContainer.childNodes[place.startOffset];
  const isDisabled = last instanceof Element && last.matches(':disabled');
  // One that was disabled for a while has lost it, too.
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

/** When what had the focus has gone, the next row gets it, else the one before, else what stands around. */
export const restoreFocus = (): void => {
  if (hasKeyboard && isLost()) enterNear(place.startContainer, place.startOffset);
};

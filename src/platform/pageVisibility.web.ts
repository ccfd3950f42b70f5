let isAway = false;

/** Makes the page look hidden or visible, as if the app went to the background or came back. */
function showPage(visible: boolean) {
  isAway = !visible;
  Object.defineProperty(document, 'visibilityState', {
    configurable: true,
    get: () => (isAway ? 'hidden' : 'visible'),
  });
  document.dispatchEvent(new Event('visibilitychange'));
}

export const leaveApp = () => showPage(false);
export const returnToApp = () => showPage(true);

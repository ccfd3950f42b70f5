// Adds sending and receiving to `window.jQuery`, which must already exist; addresses count only by
// origin.
window.jQuery.postMessage = (message, address, target) =>
  target.postMessage(message, new URL(address).origin);

window.jQuery.receiveMessage = (listener, address) =>
  addEventListener('message', (event) => {
    if (event.origin === new URL(address).origin) listener(event);
  });

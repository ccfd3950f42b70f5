/* Carries messages between the app's page and the frame with the card fields. */
{
  // Looked up on each call, so the frame needn't exist yet when this script runs.
  const frame = () => document.getElementById(window.hpciCCFrameName);
  const tellFrame = (message) =>
    window.jQuery.postMessage(JSON.stringify(message), frame().src, frame().contentWindow);

  let isListening = false;
  window.receiveHPCIMsg = () => {
    // A second listener would run each callback twice.
    if (isListening) return;
    isListening = true;
    window.jQuery.receiveMessage((event) => {
      // Ignores messages from windows other than the frame.
      if (event.source !== frame().contentWindow) return;
      const { callback, values } = JSON.parse(event.data);
      // A message with callback "f" and values [1, 2] calls window.f(1, 2); an unknown name is
      // skipped.
      window[callback]?.(...values);
    }, frame().src);
  };
  window.sendHPCIMsg = () => tellFrame({ type: 'map' });
  window.sendHPCIChangeStyleMsg = (element, property, value) =>
    tellFrame({ type: 'style', element, property, value });
  window.sendHPCIChangeClassMsg = (field, classes) => tellFrame({ type: 'class', field, classes });
}

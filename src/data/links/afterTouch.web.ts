/** Sending keeps a browser busy for a part of a frame: whoever touches the screen is answered first. */
export const afterTouch = (): Promise<void> | undefined =>
  new Promise((resolve) => {
    setTimeout(resolve);
  });

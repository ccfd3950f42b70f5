/** How smooth a movement was, from the milliseconds that each of its frames took. */
export const describeFrames = (frames) => ({
  ninetyFifth: frames.toSorted((a, b) => a - b)[Math.floor(frames.length * 0.95)],
  slowShare: frames.filter((time) => time > 50).length / frames.length,
});

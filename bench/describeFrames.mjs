/** Describes how smooth a movement was. `frames` has the milliseconds that each frame took. */
export const describeFrames = (frames) => ({
  ninetyFifth: frames.toSorted((a, b) => a - b)[Math.floor(frames.length * 0.95)],
  slowShare: frames.filter((time) => time > 50).length / frames.length,
});

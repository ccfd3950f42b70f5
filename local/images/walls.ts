const PAINTS = [
  ['#e9e3d8', '#dcd4c6', '#c6bbaa'],
  ['#d9deda', '#c8cfc9', '#aab3ac'],
  ['#e6d7ca', '#d8c5b4', '#bfa792'],
  ['#d8dce3', '#c6ccd6', '#a8b0bd'],
] as const;

/** A painted studio wall that runs into the floor without a corner. */
export function wallFor(seed: number): { definitions: string; wall: string } {
  const [light, paint, shade] = PAINTS[seed % PAINTS.length] ?? PAINTS[0];
  return {
    definitions:
      `<radialGradient id="wall" cx=".36" cy=".3" r=".95"><stop offset="0" stop-color="${light}"/><stop offset=".55" stop-color="${paint}"/><stop offset="1" stop-color="${shade}"/></radialGradient>` +
      `<linearGradient id="floor" x2="0" y2="1"><stop offset=".68" stop-color="${light}" stop-opacity="0"/><stop offset=".8" stop-color="${light}" stop-opacity=".55"/><stop offset="1" stop-color="${paint}" stop-opacity=".3"/></linearGradient>`,
    wall: '<rect width="100%" height="100%" fill="url(#wall)"/><rect width="100%" height="100%" fill="url(#floor)"/>',
  };
}

const twoDigits = (count: number) => String(count).padStart(2, '0');

/** Formats whole seconds as "0:05", "10:00" or "1:02:05". */
export function formatEngagementTime(totalSeconds: number): string {
  const hours = Math.floor(totalSeconds / 3600);
  const minutes = Math.floor((totalSeconds % 3600) / 60);
  const seconds = twoDigits(totalSeconds % 60);
  return hours ? `${hours}:${twoDigits(minutes)}:${seconds}` : `${minutes}:${seconds}`;
}

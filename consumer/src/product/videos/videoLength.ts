/** The length as a clock shows it, such as "1:15". Empty if it is not known. */
export function videoLength(seconds?: number | null): string {
  if (seconds == null) return '';
  const whole = Math.round(seconds);
  return `${Math.floor(whole / 60)}:${String(whole % 60).padStart(2, '0')}`;
}

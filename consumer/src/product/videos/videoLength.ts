/** As a clock shows it, "1:15"; empty where the length is not known. */
export function videoLength(seconds?: number | null): string {
  if (seconds == null) return '';
  const whole = Math.round(seconds);
  return `${Math.floor(whole / 60)}:${String(whole % 60).padStart(2, '0')}`;
}

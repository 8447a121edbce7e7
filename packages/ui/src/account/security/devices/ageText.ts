import { countOf } from '../countOf';

/** How long ago something was, such as "2 minutes ago". */
export function ageText(since: string, now = Date.now()): string | undefined {
  const seconds = Math.max(0, Math.round((now - Date.parse(since)) / 1000));
  if (Number.isNaN(seconds)) return undefined;
  if (seconds < 90) return 'just now';
  const minutes = Math.round(seconds / 60);
  if (minutes < 60) return `${countOf(minutes, 'minute')} ago`;
  const hours = Math.round(minutes / 60);
  if (hours < 36) return `${countOf(hours, 'hour')} ago`;
  return `${countOf(Math.round(hours / 24), 'day')} ago`;
}

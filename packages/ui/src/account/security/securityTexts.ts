import { BRAND_NAMES } from '../../brand/brandNames';
import type { IconName } from '../../controls/icons/iconNames';
import { countOf } from '../../format/countOf';
import type { AppKey } from '../appKey';
import type { SecurityEvent, SecuritySession } from '../securityOverview';

const SECURITY_EVENT_LABELS = new Map([
  ['ACCOUNT_CREATED', 'Account created'],
  ['SIGNED_IN', 'Signed in with password'],
  ['SIGNED_IN_PASSKEY', 'Signed in with a passkey'],
  ['SIGN_IN_FAILED', 'Failed sign-in attempt'],
  ['PASSWORD_CHANGED', 'Password changed'],
  ['PASSWORD_SET', 'Password set'],
  ['PASSWORD_RESET', 'Password reset'],
  ['PASSKEY_ADDED', 'Passkey added'],
  ['PASSKEY_REMOVED', 'Passkey removed'],
  ['SIGNED_IN_GOOGLE', 'Signed in with Google'],
  ['GOOGLE_LINKED', 'Google account linked'],
  ['GOOGLE_UNLINKED', 'Google account unlinked'],
  ['TWO_STEP_ENABLED', 'Two-step verification turned on'],
  ['TWO_STEP_DISABLED', 'Two-step verification turned off'],
  ['SESSION_REVOKED', 'A device was signed out'],
  ['OTHER_SESSIONS_REVOKED', 'All other devices were signed out'],
  ['EMAIL_ADDED', 'Email address added'],
  ['EMAIL_CHANGED', 'Email address changed'],
  ['WHATSAPP_CHANGED', 'Phone number changed'],
  ['WHATSAPP_ADDED', 'Phone number added'],
  ['EMAIL_REMOVED', 'Email address removed'],
  ['WHATSAPP_REMOVED', 'Phone number removed'],
]);

export const securityEventLabel = (type: string) => SECURITY_EVENT_LABELS.get(type) ?? 'Security change';

/** Sums up the recent events in two lines. */
export function activitySummary(events: readonly SecurityEvent[]): { title: string; subtitle: string } {
  const failed = events.filter(({ type }) => type === 'SIGN_IN_FAILED').length;
  if (failed === 0) return { title: 'No unusual activity', subtitle: 'Your account looks good' };
  return {
    title: `${countOf(failed, 'failed sign-in attempt')} recently`,
    subtitle: "If this wasn't you, change the password of your Google account.",
  };
}

const SESSION_APP_LABELS: Partial<Record<AppKey, string>> = {
  CUSTOMER: 'Marevo app',
  MERCHANT: 'Merchants',
  RIDER: 'Delivery Partners',
  OPERATOR: 'Operations',
  PARTNER_ORG_USER: BRAND_NAMES.pickupPartner,
};

const COMPUTER = /web|windows|mac|linux/i;

interface SessionText {
  icon: IconName;
  title: string;
  subtitle?: string;
}

export function sessionText(session: SecuritySession, now?: number): SessionText {
  const { current, app, deviceLabel, platform, lastActiveAt } = session;
  const name = current ? 'This device' : deviceText(session) || 'Unknown device';
  const age = ageText(lastActiveAt, now);
  return {
    icon: COMPUTER.test(platform ?? '') ? 'laptop' : 'smartphone',
    title: app ? `${name} · ${SESSION_APP_LABELS[app] ?? app}` : name,
    subtitle: current
      ? deviceText({ deviceLabel: deviceLabel ?? 'Marevo app', platform })
      : age && `Last active ${age}`,
  };
}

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

interface Device {
  deviceLabel?: string | null;
  platform?: string | null;
}

/** What is known of a device, such as "Chrome · Windows 11"; otherwise an empty text. */
export const deviceText = ({ deviceLabel, platform }: Device) => [deviceLabel, platform].filter(Boolean).join(' · ');

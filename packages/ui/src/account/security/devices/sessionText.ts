import { BRAND_NAMES } from '../../../brand/brandNames';
import type { IconName } from '../../../controls/icons/iconNames';
import type { AppKey } from '../../appKey';
import type { SecuritySession } from '../../securityOverview';
import { deviceText } from '../deviceText';
import { ageText } from './ageText';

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

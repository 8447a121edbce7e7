import type { BadgeTone } from '@marevo/ui';

export interface PrivacySettings {
  show_delivery_partner_phone: boolean;
  note?: string | null;
}

/** What the platform says about the customer's data. */
export interface PrivacySecurityInfo {
  /** How it is protected. */
  controls: string[];
  /** Who can see the address. */
  address_access: string[];
  assistant_conversations: {
    shared_with: string;
    staff_access: string;
    retention: string;
    opened_by_staff: { role: string; purpose: string; at: string }[];
  };
  never_asks_for: string[];
}

export interface MessageCheck {
  /** A key of `MESSAGE_VERDICTS`. */
  verdict: string;
  message: string;
  /** An order that the message mentions. */
  referenced_order?: { order_number: string; note: string } | null;
}

export interface SuspiciousReport {
  content: string;
  sender?: string;
  clientRequestId: string;
}

export interface SentReport {
  report_id: string;
  reported_at: string;
  status: string;
}

export const MESSAGE_VERDICTS: Record<string, { label: string; tone: BadgeTone } | undefined> = {
  VERIFIED: { label: 'Sent by Marevo', tone: 'success' },
  UNSAFE: { label: 'Looks like a scam', tone: 'alert' },
  NOT_VERIFIED: { label: 'Not verified', tone: 'warning' },
};

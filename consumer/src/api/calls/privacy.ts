/*
 * Covers what the customer may know and decide about privacy: who delivers an order, what a
 * merchant cancelled, the privacy settings, and messages that look suspicious. The order reads
 * take an order id; the rest concern the customer as a whole.
 */
import { path } from '@marevo/ui/client';
import { withRecord } from '@marevo/ui/writes';
import type {
  MessageCheck,
  PrivacySecurityInfo,
  PrivacySettings,
  SentReport,
  SuspiciousReport,
} from '../../records/account/privacySecurity';
import type { DeliveryPartnerInfo, MerchantCancellations } from '../../records/orders/orderPrivacy';
import { ask, get, post, put } from '../call';

export const getDeliveryPartner = async (orderId: string) =>
  get<DeliveryPartnerInfo | null>(path`/consumer/orders/${orderId}/delivery-partner`);

export const getMerchantCancellations = async (orderId: string) =>
  get<MerchantCancellations | null>(path`/consumer/orders/${orderId}/merchant-cancellations`);

/** What the platform says about the customer's data. */
export const getPrivacySecurity = () => get<PrivacySecurityInfo>('/consumer/privacy-security');

export const getPrivacySettings = () => get<PrivacySettings>('/consumer/privacy-settings');

/**
 * The answer has the same type as that of `getPrivacySettings`, so a caller can use it without
 * reading the settings again.
 */
export const savePrivacySettings = (settings: { showDeliveryPartnerPhone: boolean }) =>
  withRecord(put<PrivacySettings>('/consumer/privacy-settings', settings));

/** Whether a message that names Marevo comes from Marevo. */
export const checkMessage = (content: string) => ask<MessageCheck>('/consumer/communications/verify', { content });

export const listSuspiciousReports = () =>
  get<{ reports?: SentReport[] | null } | null>('/consumer/suspicious-communications');

/**
 * The answer is typed with only a message, so the new report has to be read through
 * `listSuspiciousReports`.
 */
export const reportSuspiciousMessage = (report: SuspiciousReport) =>
  withRecord(post<{ message: string }>('/consumer/suspicious-communications', report));

import { path } from '@marevo/ui/client';
import { withRecord } from '@marevo/ui/writes';
import { get, post, remove } from '../call';

/** Tells the customer when somebody offers what they look for. */
export interface WantedAlert {
  alert_id: string;
  query: string;
  /** Who is asked: "B2C" stands for shops, "C2C" for people, anything else for wholesale. */
  channels: string[];
  budget_max?: number | string | null;
  matches_sent: number;
}

export interface NewWantedAlert {
  query: string;
  categoryId?: string;
  /** The amount in digits, without commas. */
  budgetMax?: string;
  channels?: string[];
}

export interface WantedAlertResult {
  message: string;
  already_available?: { ref: string; name: string; price: number | string; seller: string }[] | null;
}

export async function listWantedAlerts() {
  const { alerts } = await get<{ alerts?: WantedAlert[] | null }>('/consumer/wanted');
  return { alerts: alerts ?? [] };
}

export const fileWantedAlert = (alert: NewWantedAlert) =>
  withRecord(post<WantedAlertResult>('/consumer/wanted', alert));

export const stopWantedAlert = async (alertId: string) => remove(path`/consumer/wanted/${alertId}`);

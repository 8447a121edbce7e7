import { path } from '@marevo/ui/client';
import { withRecord } from '@marevo/ui/writes';
import type { MoneyString } from '../../records/MoneyString';
import { getLive, post, remove } from '../call';

/** Goods that a business waits for. */
export interface StockAlert {
  alert_id: string;
  query: string;
  budget_max?: MoneyString | null;
  /** How many offers the business has been told of so far. */
  matches_sent: number;
}

export const listStockAlerts = () => getLive<{ alerts: StockAlert[] }>('/merchants/wanted');

export interface NewStockAlert {
  query: string;
  categoryId?: string;
  /** In plain digits, such as "20000". */
  budgetMax?: string;
}

export const addStockAlert = (alert: NewStockAlert) =>
  withRecord(post<{ message: string }>('/merchants/wanted', { ...alert, channels: ['B2B'] }));

export const stopStockAlert = async (alertId: string) => remove(path`/merchants/wanted/${alertId}`);

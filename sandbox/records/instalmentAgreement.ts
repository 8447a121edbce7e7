import { stateOf } from '../server/World';
import { newId } from './newId';

/** Goods that somebody pays bit by bit, as a shop or a buying business reads it. */
export interface InstalmentAgreement {
  id: string;
  businessId: string;
  side: 'seller' | 'buyer';
  /** Grows with every change. */
  version: number;
  state: string;
  stockProblem: boolean;
  items: { quantity: number; name: string }[];
  total: string;
  paid: string;
  deadline: string | null;
  activatedAt: string | null;
  reservations: { quantity: number; name: string; kind: string }[];
  purchaseOrderId: string | null;
  orderId: string | null;
}

export const instalmentAgreementsIn = stateOf<InstalmentAgreement[]>(() => []);

export const instalmentAgreement = (fields: Partial<InstalmentAgreement> = {}): InstalmentAgreement => ({
  id: newId('agreement'),
  businessId: 'customer',
  side: 'seller',
  version: 1,
  state: 'ACTIVE',
  stockProblem: false,
  items: [{ quantity: 1, name: 'Android phone 128 GB' }],
  total: '465000.00',
  paid: '155000.00',
  deadline: null,
  activatedAt: null,
  reservations: [],
  purchaseOrderId: null,
  orderId: null,
  ...fields,
});

/** The terms of a shop, and the goods that it sells for full payment only. */
export interface InstalmentTerms {
  enabled: boolean;
  initialBps: number;
  completionDays: number | null;
  version: number;
  excluded: Map<string, { excluded: boolean; version: number }>;
}

/** By business. */
export const instalmentTermsIn = stateOf<Map<string, InstalmentTerms>>(() => new Map());

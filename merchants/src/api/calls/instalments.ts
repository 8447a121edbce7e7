/*
 * Reads and changes how a shop lets goods be paid for bit by bit: its settings, the listings it
 * leaves out, and the agreements already running. Reads go through `getLive`; each change sends an
 * `expectedVersion` along. Functions that put an id into the address with `path` are async, so an
 * error thrown while it is built reaches the caller as a rejected promise.
 */
import { path, query } from '@marevo/ui/client';
import type { InstalmentOffer } from '../../records/InstalmentOffer';
import type { InstalmentAgreementsPage, InstalmentExclusion, InstalmentSettings } from '../../records/Instalments';
import { getLive, post, put } from '../call';

/** On which terms an order could be paid bit by bit. */
export const previewOrderInstalments = async (orderId: string) =>
  getLive<InstalmentOffer>(path`/merchants/instalments/wholesale-preview/${orderId}`);

export const getInstalmentSettings = () => getLive<InstalmentSettings>('/merchants/instalments/settings');

export interface NewInstalmentSettings {
  enabled: boolean;
  initialBps: number;
  /**
   * Null has to be written out: the field is required, so leaving it out doesn't compile.
   */
  completionDays: number | null;
  expectedVersion: number;
}

export const saveInstalmentSettings = (terms: NewInstalmentSettings) => put('/merchants/instalments/settings', terms);

interface Listing {
  /** Such as "wholesale". */
  kind: string;
  id: string;
}

export const getInstalmentExclusion = async ({ kind, id }: Listing) =>
  getLive<InstalmentExclusion>(path`/merchants/instalments/listings/${kind}/${id}`);

/**
 * `kind` and `id` go into the address alone; the body is the `exclusion` record as given.
 */
export const saveInstalmentExclusion = async (
  { kind, id }: Listing,
  exclusion: { excluded: boolean; expectedVersion: number },
) => put(path`/merchants/instalments/listings/${kind}/${id}`, exclusion);

export const listInstalmentAgreements = (side: 'seller' | 'buyer', after?: string) =>
  getLive<InstalmentAgreementsPage>(`/merchants/instalments/agreements${query({ side, after })}`);

/** Gives the buyer until `deadlineAt`, in ms since 1970. */
export const extendAgreement = async (id: string, change: { expectedVersion: number; deadlineAt: number }) =>
  post(path`/merchants/instalments/agreements/${id}/extend`, change);

/** Says that the goods can't be supplied. */
export const reportStockProblem = async (id: string, expectedVersion: number) =>
  post(path`/merchants/instalments/agreements/${id}/stock-problem`, { expectedVersion });

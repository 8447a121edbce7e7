/*
 * Holds the one form shape that adding and changing a thing share, with a blank start and a start
 * filled from a stored thing. Every field is a string, so absent values become empty text and
 * numbers are written out; assetMoney turns a typed amount back for sending.
 */
import { amountToType, typedAmount } from '@marevo/ui';
import type { BusinessAsset } from '../../records/business/assets';
import { kampalaToday } from '../page/kampalaToday';

/** What can be typed about a thing. */
export interface AssetForm {
  name: string;
  category: string;
  condition: string;
  identification: string;
  acquiredOn: string;
  cost: string;
  locationId: string;
  custodianId: string;
  locationNote: string;
  ownershipNote: string;
  warrantyUntil: string;
  nextService: string;
  nextInspection: string;
  marketValue: string;
  valuedOn: string;
  /**
   * Months as text; they become a number when the value is sent.
   */
  life: string;
  residual: string;
  depreciationStart: string;
  status: string;
  /** Why the thing is changed, or what happened to it. */
  note: string;
  /** These three are about something that happened to the thing. */
  kind: string;
  /**
   * The day it happened, in Kampala. It is set when the form is made, not when it is sent.
   */
  on: string;
  /**
   * Money for this one event, apart from `cost`, which is the purchase price of the thing.
   */
  spent: string;
}

/** A typed amount as it is sent. */
export const assetMoney = (typed: string): string | undefined => typedAmount(typed, { cents: true });

export const emptyAssetForm = (): AssetForm => ({
  name: '',
  category: 'OTHER',
  condition: 'GOOD',
  identification: '',
  acquiredOn: '',
  cost: '',
  locationId: '',
  custodianId: '',
  locationNote: '',
  ownershipNote: '',
  warrantyUntil: '',
  nextService: '',
  nextInspection: '',
  marketValue: '',
  valuedOn: '',
  life: '',
  residual: '',
  depreciationStart: '',
  status: 'STORED',
  note: '',
  kind: 'SERVICE',
  on: kampalaToday(),
  spent: '',
});

/**
 * Lays the stored thing over a blank form, so note, kind, day and money spent begin fresh each
 * time. A cost of "1850000.00" opens as "1850000". The life is compared with null, so that a 0
 * would still be written out.
 */
export const assetForm = (asset: BusinessAsset): AssetForm => ({
  ...emptyAssetForm(),
  name: asset.name,
  category: asset.category,
  condition: asset.condition,
  status: asset.status,
  identification: asset.identification ?? '',
  acquiredOn: asset.acquiredOn ?? '',
  cost: amountToType(asset.cost),
  locationId: asset.locationId ?? '',
  custodianId: asset.custodianId ?? '',
  locationNote: asset.locationNote ?? '',
  ownershipNote: asset.ownershipNote ?? '',
  warrantyUntil: asset.warrantyUntil ?? '',
  nextService: asset.nextService ?? '',
  nextInspection: asset.nextInspection ?? '',
  marketValue: amountToType(asset.marketValue),
  valuedOn: asset.valuedOn ?? '',
  life: asset.life == null ? '' : String(asset.life),
  residual: amountToType(asset.residual),
  depreciationStart: asset.depreciationStart ?? '',
});

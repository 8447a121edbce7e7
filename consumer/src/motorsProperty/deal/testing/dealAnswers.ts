/*
 * Builds the deal and the checkout that tests use as server answers, from defaults that a test
 * overrides field by field. Both start at version 3, CREATED and NOT_ELIGIBLE, so useDeal sees
 * them as one moment; changing only one side makes them disagree.
 */
import type { AssetDealCheckout, AssetDealDetail, AssetDealRecord } from '../../../records/assets/AssetDeal';

// Answers for the tests of a deal's page: a vehicle whose price was agreed.

export const DEAL_AT = '/consumer/assets/deals/d1';

export const dealRecord = (changes: Partial<AssetDealRecord> = {}): AssetDealRecord => ({
  version: 3,
  closed: false,
  dispute: false,
  canPay: true,
  canConfirmReceipt: false,
  ...changes,
});

export const dealCheckout = (motor = dealRecord(), changes: Partial<AssetDealCheckout> = {}): AssetDealCheckout => ({
  title: 'Toyota Allion',
  agreedPrice: '25000000.00',
  currency: 'UGX',
  paymentState: 'CREATED',
  settlementState: 'NOT_ELIGIBLE',
  payInApp: { methods: ['MTN', 'AIRTEL'] },
  motor,
  ...changes,
});

/**
 * Fields of the first argument are merged over the default deal, but a deal inside changes
 * replaces it whole.
 */
export const dealDetail = (
  deal: Partial<AssetDealDetail['deal']> = {},
  changes: Partial<AssetDealDetail> = {},
): AssetDealDetail => ({
  deal: { vertical: 'MOTORS', version: 3, payment_state: 'CREATED', settlement_state: 'NOT_ELIGIBLE', ...deal },
  role: 'BUYER',
  steps: [],
  ...changes,
});

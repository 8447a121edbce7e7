import { isSellerClass, type SellerClass } from '../selling/sellerClasses';
import { recordOf } from './strictFields';

/** How far a farm's account has come, each state with what the seller reads. */
export const FARM_PROFILE_MESSAGES = {
  ACCOUNT_UNAVAILABLE: 'We could not check your account. Try again.',
  ACCOUNT_RESTRICTED: 'Selling is paused. Contact Marevo.',
  OWNERSHIP_UNCONFIRMED: 'Contact Marevo to check your seller details.',
  ACCOUNT_NOT_APPROVED: 'Your merchant account is not approved for selling.',
  NO_SELLING_PERMISSION: 'Ask the account owner for selling access.',
  LOCATION_UNCONFIRMED: 'Check your location in your account.',
  FARM_NOT_AVAILABLE: 'Your account has not been approved for Farm selling.',
  FARM_APPROVED:
    'Your Farm account is approved. Add eligible goods in your product workspace. Produce and livestock drafts are not yet published.',
} as const;

export type FarmProfileState = keyof typeof FARM_PROFILE_MESSAGES;

const isState = (value: unknown): value is FarmProfileState =>
  typeof value === 'string' && Object.hasOwn(FARM_PROFILE_MESSAGES, value);

/** A profile grants nothing: selling is decided elsewhere. */
export interface FarmSellerProfile {
  sellerClass: SellerClass | null;
  name: string | null;
  town: string | null;
  state: FarmProfileState;
  status: 'STAGED';
  canSell: false;
}

export const BLOCKING_RESTRICTIONS = [
  'TEMPORARY_MERCHANT_SUSPENSION',
  'PERMANENT_MERCHANT_SUSPENSION',
  'MERCHANT_TERMINATION',
  'ORDER_RESTRICTION',
];

/** What is known of a merchant's account. */
export interface FarmSellerFacts {
  active: boolean;
  accountState: string;
  contractStatus: string;
  merchantType: string;
  /** Only for a company. Without it, `companyStatus` is ignored. */
  companyOwnership?: SellerClass | null;
  companyStatus?: string;
  restrictions: readonly string[];
  mayManageProducts: boolean;
  locationConfirmed: boolean;
  farmApproved: boolean;
}

type MaybeFacts = FarmSellerFacts | null | undefined;

export function farmProfileState(facts: MaybeFacts): FarmProfileState {
  if (!facts) return 'ACCOUNT_UNAVAILABLE';
  if (isRestricted(facts)) return 'ACCOUNT_RESTRICTED';
  if (!ownershipOf(facts)) return 'OWNERSHIP_UNCONFIRMED';
  if (facts.contractStatus !== 'ACTIVE') return 'ACCOUNT_NOT_APPROVED';
  // The facts come from elsewhere: only a plain "true" counts.
  if (facts.mayManageProducts !== true) return 'NO_SELLING_PERMISSION';
  if (facts.locationConfirmed !== true) return 'LOCATION_UNCONFIRMED';
  return facts.farmApproved === true ? 'FARM_APPROVED' : 'FARM_NOT_AVAILABLE';
}

const isRestricted = (facts: FarmSellerFacts) =>
  facts.active !== true ||
  facts.accountState !== 'ACTIVE' ||
  facts.contractStatus === 'SUSPENDED' ||
  facts.contractStatus === 'TERMINATED' ||
  (!!facts.companyOwnership && facts.companyStatus !== 'ACTIVE') ||
  facts.restrictions.some((restriction) => BLOCKING_RESTRICTIONS.includes(restriction));

/** Null if the account and its company say different things. */
function ownershipOf({ merchantType, companyOwnership }: FarmSellerFacts): SellerClass | null {
  return isSellerClass(merchantType) && (companyOwnership ?? merchantType) === merchantType ? merchantType : null;
}

export const farmSellerProfile = (facts: MaybeFacts, name: unknown, town: unknown): FarmSellerProfile => ({
  sellerClass: facts ? ownershipOf(facts) : null,
  name: facts ? textOf(name) : null,
  town: facts ? textOf(town) : null,
  state: farmProfileState(facts),
  status: 'STAGED',
  canSell: false,
});

const textOf = (value: unknown) => (typeof value === 'string' && value.trim()) || null;

const FIELDS = ['sellerClass', 'name', 'town', 'state', 'status', 'canSell'];

/** Reads a profile out of an answer; null if any part of it is malformed. */
export function parseFarmSellerProfile(data: unknown): FarmSellerProfile | null {
  const record = recordOf(data);
  // Ignores empty lists: `withEmptyLists` adds those that other profiles have.
  const named = Object.entries(record ?? {}).filter(([, value]) => !isEmptyList(value));
  if (!record || named.length !== FIELDS.length || !FIELDS.every((field) => Object.hasOwn(record, field))) return null;
  const { sellerClass, name, town, state, status, canSell } = record;
  if (status !== 'STAGED' || canSell !== false || !isState(state)) return null;
  if (sellerClass !== null && !isSellerClass(sellerClass)) return null;
  if (sellerClass === null && (state === 'FARM_NOT_AVAILABLE' || state === 'FARM_APPROVED')) return null;
  return isName(name) && isName(town) ? { sellerClass, name, town, state, status, canSell } : null;
}

const isEmptyList = (value: unknown) => Array.isArray(value) && value.length === 0;

const LONGEST_NAME = 300;
// biome-ignore lint/suspicious/noControlCharactersInRegex: no name holds one
const CONTROL_CHARACTER = /[\u0000-\u001f\u007f]/;

const isName = (value: unknown): value is string | null =>
  value === null ||
  (typeof value === 'string' && value.length <= LONGEST_NAME && value.trim() !== '' && !CONTROL_CHARACTER.test(value));

/** Whether the farm's produce may be looked at. `orWaiting` also admits a farm that is not approved yet. */
export const canBrowseFarmSellerPreview = (profile: FarmSellerProfile | null | undefined, orWaiting = false): boolean =>
  !!profile &&
  (profile.state === 'FARM_APPROVED' || (orWaiting && profile.state === 'FARM_NOT_AVAILABLE')) &&
  profile.canSell === false &&
  profile.sellerClass !== null;

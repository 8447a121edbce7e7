/*
 * Holds the rules and labels that the sale screens share: whether an asset can be offered, in
 * which markets, what it still lacks, and whether a saved request matches the one sent. The
 * functions only read the records passed to them, so screens can call them on every render.
 */
import type { AssetDisposalRequest, BusinessAsset, BusinessAssetDetail } from '../../../records/business/assets';
import { labelIn } from '../assetWords';

const SALE_VERTICAL_LABELS = {
  SECOND_HAND: 'Marevo Second Hand',
  MOTORS: 'Marevo Motors',
  PROPERTY: 'Marevo Property',
};

/**
 * Tests for the market first, so an unknown one gives an empty label.
 */
export const channelLabel = (vertical: string): string =>
  vertical in SALE_VERTICAL_LABELS ? labelIn(SALE_VERTICAL_LABELS, vertical) : '';

export const DISPOSAL_STATE_LABELS = {
  PENDING: 'Waiting for permission',
  APPROVED: 'Permission given — not listed',
  DECLINED: 'Not approved',
  CANCELLED: 'Cancelled',
  CHANGED: 'Item changed — request again',
};

/**
 * A link flag that is null or absent counts as not linked; only true rules the item out.
 */
export const canBeOffered = ({ source, status, marketplaceLinked }: BusinessAsset): boolean =>
  source === 'EXTERNAL' && status !== 'MISSING' && marketplaceLinked !== true;

/** Machines may also go to the market of vehicles. */
export function saleChannels({ saleVertical, category }: BusinessAsset) {
  const own = { value: saleVertical, label: labelIn(SALE_VERTICAL_LABELS, saleVertical) };
  // An asset already meant for MOTORS is excluded, or that market would be listed twice. A FARM
  // item meant for SECOND_HAND gets two choices.
  const isMachine = ['MACHINERY', 'FARM', 'BUILD'].includes(category) && saleVertical !== 'MOTORS';
  const motors = { value: 'MOTORS', label: 'Marevo Motors (eligible vehicles or machines only)' };
  return isMachine ? [own, motors] : [own];
}

/** What buyers in a marketplace must be able to see, and the thing still lacks. */
export function missingForSale({ files }: BusinessAssetDetail, vertical: string) {
  // A PDF filed as PHOTO does not count, since its type must begin with image/.
  const hasPicture = files.some(({ kind, type }) => kind === 'PHOTO' && type.startsWith('image/'));
  const hasPaper = files.some(({ kind }) => kind === 'OWNERSHIP');
  return [
    ...(hasPicture ? [] : ['Add a picture under Pictures and documents first.']),
    ...(hasPaper || vertical === 'SECOND_HAND' ? [] : ['Add an ownership document first.']),
  ];
}

interface SentRequest {
  vertical: string;
  /**
   * Compared as a number, so '5000' matches '5000.00'; a missing price becomes NaN and matches
   * nothing.
   */
  price?: string;
  /**
   * Must be trimmed already, as only the saved note is trimmed in the comparison.
   */
  note: string;
}

/** Whether the request in force is the one that was sent. */
export const isRequestFor = (
  current: AssetDisposalRequest | null | undefined,
  { vertical, price, note }: SentRequest,
) => current?.vertical === vertical && Number(current.price) === Number(price) && current.requestNote?.trim() === note;

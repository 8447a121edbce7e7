import { isRecord, path, query } from '@marevo/ui/client';
import { validFarmPack } from '../../catalogue/farm/farmPack';
import { isRouteValue } from '../../navigation/params/paramRules';
import type { PackSize } from '../../records/goods/packSize';
import { type FarmDetailScope, validFarmDetailParams } from '../farmParams';

/** A farm product as one merchant offers it. */
export interface FarmListingPreview {
  vertical: 'FARM';
  status: 'STAGED';
  merchant_product_id: string;
  group_id: string | null;
  city_id: string | null;
  name: string;
  merchant_name: string;
  merchant_city: string | null;
  /** Shillings for one selling unit. */
  price: number;
  availability: 'IN_STOCK' | 'LOW_STOCK';
  photos: string[];
  pack: PackSize | null;
  brand: string | null;
  condition: string | null;
}

export function farmDetailPath(scope: FarmDetailScope): string {
  if (!validFarmDetailParams(scope)) throw new Error('Choose a farm product.');
  const { listingId, groupId, cityId } = scope;
  return path`/consumer/farm/preview/listings/${listingId}` + query({ group: groupId, city_id: cityId });
}

const MAX_PHOTOS = 12;
const MAX_PHOTO_ADDRESS = 4096;

/** Whether a value is a text on one line, and not empty. */
export const isFarmText = (value: unknown, maxLength: number): value is string =>
  isRouteValue(value) && value.length <= maxLength;

const isOptionalText = (value: unknown, maxLength: number): value is string | null =>
  value === null || isFarmText(value, maxLength);

/** What a product's name and merchant must look like, here and in the checked cart. */
export const hasFarmNames = (value: Record<string, unknown>): boolean =>
  isFarmText(value.name, 500) && isFarmText(value.merchant_name, 500) && isOptionalText(value.merchant_city, 200);

/** An address on the web, or a path at the platform API. */
export const validFarmPhoto = (photo: unknown): photo is string =>
  isFarmText(photo, MAX_PHOTO_ADDRESS) &&
  !photo.includes('\\') &&
  (/^https:\/\/[^/?#\s]+(?:[/?#]|$)/i.test(photo) || /^\/(?!\/)\S*$/.test(photo));

/** Takes the answer only when it is the product that was asked for, in the same group and town, and for sale. */
export function parseFarmDetail(reply: unknown, { listingId, groupId, cityId }: FarmDetailScope): FarmListingPreview {
  // Some servers write null for an empty list.
  const photos = isRecord(reply) ? (reply.photos ?? []) : undefined;
  if (
    !isRecord(reply) ||
    reply.vertical !== 'FARM' ||
    reply.status !== 'STAGED' ||
    reply.merchant_product_id !== listingId ||
    reply.group_id !== (groupId ?? null) ||
    reply.city_id !== (cityId ?? null) ||
    !hasFarmNames(reply) ||
    !isPrice(reply.price) ||
    !(reply.availability === 'IN_STOCK' || reply.availability === 'LOW_STOCK') ||
    !arePhotos(photos) ||
    !(reply.pack === null || validFarmPack(reply.pack)) ||
    !isOptionalText(reply.brand, 200) ||
    !isOptionalText(reply.condition, 100)
  ) {
    throw new Error('Could not load this farm product.');
  }
  const { name, merchant_name, merchant_city } = reply as unknown as FarmListingPreview;
  const { price, availability, pack, brand, condition } = reply;
  return {
    vertical: 'FARM',
    status: 'STAGED',
    merchant_product_id: listingId,
    group_id: groupId ?? null,
    city_id: cityId ?? null,
    name,
    merchant_name,
    merchant_city,
    price,
    availability,
    photos,
    pack,
    brand,
    condition,
  };
}

const isPrice = (price: unknown): price is number => typeof price === 'number' && Number.isFinite(price) && price >= 0;

const arePhotos = (photos: unknown): photos is string[] =>
  Array.isArray(photos) &&
  photos.length <= MAX_PHOTOS &&
  photos.every(validFarmPhoto) &&
  new Set(photos).size === photos.length;

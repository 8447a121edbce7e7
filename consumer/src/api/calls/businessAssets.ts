/*
 * Reads and changes the assets of one business, with their files and their disposal. Reads go
 * through getLive, and writes are posts that mostly pass through withRecord. Changes to an
 * existing asset carry the `version` that the caller read, so a screen has to load the asset
 * before it can change it.
 */
import { path, query } from '@marevo/ui/client';
import { withRecord } from '@marevo/ui/writes';
import type { AssetReceiptLine, BusinessAssetBook, BusinessAssetDetail } from '../../records/business/assets';
import type { OfBusiness } from '../../records/business/marketplace';
import { getLive, post } from '../call';

// The register of what a business owns.

type Changed = OfBusiness & { asset: { id: string } };

export const getAssetBook = async (businessId: string, q = '', cursor?: string) =>
  getLive<BusinessAssetBook>(path`/consumer/businesses/${businessId}/assets` + query({ cursor }, { q }));

/**
 * Being async, this turns an error thrown while the path is built into a rejected promise, which
 * callers handle like a failed request.
 */
export const getAssetDetail = async (businessId: string, assetId: string) =>
  getLive<BusinessAssetDetail>(path`/consumer/businesses/${businessId}/assets/${assetId}`);

/** Goods of accepted development purchases that can become things owned. */
export const getAssetReceipts = async (businessId: string) =>
  getLive<OfBusiness & { receipts: AssetReceiptLine[] }>(
    path`/consumer/businesses/${businessId}/assets/receipt-options`,
  );

/** Tries with the same `key` add the asset only once. */
export const addAsset = async (businessId: string, asset: object & { key: string }) =>
  withRecord(post<Changed>(path`/consumer/businesses/${businessId}/assets`, asset));

/**
 * `action` tells the server what to do, because the different changes to an asset share this one
 * address.
 */
export const changeAsset = async (
  businessId: string,
  assetId: string,
  change: object & { action: string; version: number },
) => withRecord(post<Changed>(path`/consumer/businesses/${businessId}/assets/${assetId}`, change));

/**
 * `version` is required here too, although a file is added and nothing is replaced.
 */
interface NewFile {
  version: number;
  kind: string;
  label: string;
  format: 'IMAGE';
  /** The picture as base64 text. */
  data: string;
}

export const addAssetFile = async (businessId: string, assetId: string, file: NewFile) =>
  withRecord(post<OfBusiness>(path`/consumer/businesses/${businessId}/assets/${assetId}/files`, file));

/**
 * The answer may come without a `link`, so callers need a way to go on without one.
 */
export const getAssetFile = async (businessId: string, assetId: string, fileId: string) =>
  getLive<OfBusiness & { link?: string }>(path`/consumer/businesses/${businessId}/assets/${assetId}/files/${fileId}`);

/**
 * Both ids go into the path and `version` alone into the body. Unlike the other writes here, this
 * one skips withRecord and promises no typed answer.
 */
export const withdrawAssetFile = async (
  businessId: string,
  { assetId, fileId, version }: { assetId: string; fileId: string; version: number },
) => post(path`/consumer/businesses/${businessId}/assets/${assetId}/files/${fileId}/withdraw`, { version });

/** Asks for permission to sell the asset, or decides on such a request. */
export const changeAssetDisposal = async (businessId: string, assetId: string, change: object) =>
  withRecord(post<OfBusiness>(path`/consumer/businesses/${businessId}/assets/${assetId}/disposal`, change));

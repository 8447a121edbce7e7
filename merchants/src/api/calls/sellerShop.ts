import { formQuery, path, query } from '@marevo/ui/client';
import type { TradeUnit } from '@marevo/ui/trade';
import { apiFetch } from '../apiFetch';
import { get, getLive, patch, post, put } from '../call';

// The wholesale side of a shop: its profile, its offers and its regular buyers.

export const getMyProfile = () => get('/merchants/wholesale/seller/profile');

/** The cities and pickup points to which a shop can deliver free. */
export const profileDestinations = () => get('/merchants/wholesale/seller/profile/destinations');

interface FreeDelivery {
  offered: boolean;
  min_order_value: string | null;
  city_ids: string[];
  pudo_station_ids: string[];
  relationship_only: boolean;
  terms: string;
}

type ProfileSection =
  | { section: 'shop'; business_description: string }
  | { section: 'orders'; selling_terms: string; min_order_value: string | null }
  | { section: 'delivery'; free_delivery: FreeDelivery; pays_marevo_delivery: boolean };

/** Saves one section, or asks for the right to sell wholesale. */
export const saveMyProfile = (profile: { request_only: true } | (ProfileSection & { expected_version: number })) =>
  put('/merchants/wholesale/profile', profile);

export const myReadiness = () => get('/merchants/wholesale/seller/readiness');

export const listMyListings = () => getLive('/merchants/wholesale/seller/offers');

interface ListingsPage {
  q: string;
  filter: 'offered' | 'unoffered';
  cursor?: string;
}

export const listMyListingsPage = ({ q, filter, cursor }: ListingsPage) =>
  getLive(`/merchants/wholesale/seller/offers${query({ filter, cursor }, { paged: '1', q })}`);

interface Offer {
  expected_version: number | null;
  unit_price: string;
  min_order_quantity: number | null;
  order_multiple: number | null;
  trade_unit: TradeUnit | null;
  units_per_trade_unit: number | null;
  visibility: string;
  enabled: boolean;
  tiers: { min_quantity: number; unit_price: string }[];
  farmScope?: 'FARM';
}

export const saveOffer = async (productId: string, offer: Offer) =>
  put(path`/merchants/wholesale/offers/${productId}`, offer);

/** Goods that are sold only wholesale. */
export const createWholesaleOnly = (offer: object) => post('/merchants/wholesale/offers/wholesale-only', offer);

export const setPosAvailability = async (productId: string, pos_available: boolean) =>
  put(path`/merchants/products/${productId}/pos`, { pos_available });

export const listRelationships = () => get('/merchants/wholesale/relationships');

export const addRelationship = (buyer_merchant_id: string) =>
  post('/merchants/wholesale/relationships', { buyer_merchant_id });

interface RelationshipChange {
  action: 'approve' | 'decline' | 'suspend' | 'reactivate';
  expected_updated_at: string;
}

export const updateRelationship = async (id: string, change: RelationshipChange) =>
  patch(path`/merchants/wholesale/relationships/${id}`, change);

interface NegotiatedPrice {
  wholesale_offer_id: string;
  unit_price: string;
  /** Null: no end. */
  valid_until: string | null;
  expected_version: number | null;
  expected_offer_version: number;
}

export const setNegotiatedPrice = async (relationshipId: string, price: NegotiatedPrice) =>
  put(path`/merchants/wholesale/relationships/${relationshipId}/negotiated-prices`, price);

export const removeNegotiatedPrice = async (relationshipId: string, priceId: string, expected_version?: number) =>
  apiFetch(
    path`/merchants/wholesale/relationships/${relationshipId}/negotiated-prices/${priceId}` +
      formQuery({ expected_version }),
    { method: 'DELETE' },
  );

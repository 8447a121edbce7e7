import { formQuery, path, query } from '@marevo/ui/client';
import { withRecord } from '@marevo/ui/writes';
import type { RegularBuyers } from '../../records/RegularBuyer';
import type { SellerListingsPage, WholesaleOfferTerms } from '../../records/SellerOffer';
import type {
  DeliveryDestinations,
  FreeDelivery,
  SellerReadiness,
  SellerShop,
  WholesaleSellerProfile,
} from '../../records/SellerProfile';
import { apiFetch } from '../apiFetch';
import { get, getLive, patch, post, put } from '../call';

// The wholesale side of a shop: its profile, its offers and its regular buyers.

export const getMyProfile = () => get<SellerShop>('/merchants/wholesale/seller/profile');

/** The cities and pickup points to which a shop can deliver free. */
export const profileDestinations = () => get<DeliveryDestinations>('/merchants/wholesale/seller/profile/destinations');

export type ProfileSection =
  | { section: 'shop'; business_description: string }
  | { section: 'orders'; selling_terms: string; min_order_value: string | null }
  | { section: 'delivery'; free_delivery: FreeDelivery; pays_marevo_delivery: boolean };

/** Saves one section, or asks for the right to sell wholesale. */
export const saveMyProfile = (profile: { request_only: true } | (ProfileSection & { expected_version: number })) =>
  withRecord(put<{ profile: WholesaleSellerProfile }>('/merchants/wholesale/profile', profile));

export const myReadiness = () => get<SellerReadiness>('/merchants/wholesale/seller/readiness');

interface ListingsPage {
  q: string;
  filter: 'offered' | 'unoffered';
  cursor?: string;
}

export const listMyListingsPage = ({ q, filter, cursor }: ListingsPage) =>
  getLive<SellerListingsPage>(`/merchants/wholesale/seller/offers${query({ filter, cursor }, { paged: '1', q })}`);

export interface OfferTerms
  extends Pick<WholesaleOfferTerms, 'unit_price' | 'trade_unit' | 'visibility' | 'enabled' | 'tiers'> {
  /** Null for a product that is not sold wholesale yet. */
  expected_version: number | null;
  /** This and the next two are texts, as the shop typed them. */
  min_order_quantity: string | null;
  order_multiple: string | null;
  units_per_trade_unit: string | null;
  farmScope?: 'FARM';
}

export const saveOffer = async (productId: string, offer: OfferTerms) =>
  put(path`/merchants/wholesale/offers/${productId}`, offer);

export const listRelationships = () => get<RegularBuyers>('/merchants/wholesale/relationships');

export const addRelationship = (buyer_merchant_id: string) =>
  post('/merchants/wholesale/relationships', { buyer_merchant_id });

export type RelationshipChange =
  { action: 'approve' | 'decline' | 'suspend' | 'reactivate' } | { free_delivery_enabled: boolean };

export const updateRelationship = async (id: string, change: RelationshipChange & { expected_updated_at: string }) =>
  patch(path`/merchants/wholesale/relationships/${id}`, change);

export interface NewNegotiatedPrice {
  wholesale_offer_id: string;
  unit_price: string;
  /** Null if the price has no end date. */
  valid_until: string | null;
  expected_version: number | null;
  expected_offer_version: number;
}

export const setNegotiatedPrice = async (relationshipId: string, price: NewNegotiatedPrice) =>
  put(path`/merchants/wholesale/relationships/${relationshipId}/negotiated-prices`, price);

export const removeNegotiatedPrice = async (relationshipId: string, priceId: string, expected_version?: number) =>
  apiFetch(
    path`/merchants/wholesale/relationships/${relationshipId}/negotiated-prices/${priceId}` +
      formQuery({ expected_version }),
    { method: 'DELETE' },
  );

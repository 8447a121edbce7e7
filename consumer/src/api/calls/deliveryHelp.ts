/*
 * Carries the customer's side of a delivery between screens and server: offers from other shops,
 * help with a delivery, and places for a secure handover. Each function makes one request and
 * keeps nothing between calls. The reads may resolve to null, so callers must check before using a
 * field.
 */
import { path, query } from '@marevo/ui/client';
import type {
  AlternativeOffers,
  DeliveryHelp,
  NewHelpRequest,
  NewSafePlace,
  OfferDecision,
  SafeHandover,
  SafePlaces,
} from '../../records/orders/deliveryHelp';
import { get, post, put, remove } from '../call';

/** What other shops ask for a part of an order that its own shop can't supply. */
export const getAlternativeOffers = async (orderId: string) =>
  get<AlternativeOffers | null>(path`/consumer/orders/${orderId}/alternative-offers`);

export const decideAlternativeOffer = async (offerId: string, decision: OfferDecision) =>
  post<{ next_step?: { text: string } | null } | null>(path`/consumer/alternative-offers/${offerId}`, { decision });

/**
 * The order id travels in the query here, while `requestDeliveryHelp` puts it in the path.
 */
export const getDeliveryHelp = (orderId: string) =>
  get<DeliveryHelp | null>(`/consumer/delivery-assistance${query({ orderId })}`);

export const requestDeliveryHelp = async (orderId: string, request: NewHelpRequest) =>
  post(path`/consumer/orders/${orderId}/delivery-assistance`, request);

export const getSafeHandover = async (deliveryId: string) =>
  get<SafeHandover | null>(path`/consumer/deliveries/${deliveryId}/secure-location`);

/**
 * Posts to the same address that `getSafeHandover` reads, so a screen showing the handover should
 * read it again afterwards.
 */
export const chooseSafePlace = async (deliveryId: string, locationId: string) =>
  post<{ secure_location?: string } | null>(path`/consumer/deliveries/${deliveryId}/secure-location`, { locationId });

export const listSafePlaces = () => get<SafePlaces | null>('/consumer/secure-locations');

export const saveSafePlace = (place: NewSafePlace) => put('/consumer/secure-locations', place);

export const removeSafePlace = async (locationId: string) => remove(path`/consumer/secure-locations/${locationId}`);

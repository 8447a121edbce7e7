import { stateOf } from '../server/World';
import { newId } from './newId';

/** What a customer asked the office about the deliveries of an order, in the form in which clients read it. */
export interface HelpRequest {
  request_id: string;
  type: string;
  status: string;
  handled_by: string;
  created_at: string;
  message: string;
  resolution: string | null;
  eta_change: { latest: string } | null;
}

/** By order; the newest last. */
export const helpRequestsIn = stateOf(() => new Map<string, HelpRequest[]>());

export const helpRequest = (
  fields: Pick<HelpRequest, 'type' | 'message' | 'created_at'> & Partial<HelpRequest>,
): HelpRequest => ({
  request_id: newId('help'),
  status: 'IN_PROGRESS',
  handled_by: 'Marevo Delivery Team',
  resolution: null,
  eta_change: null,
  ...fields,
});

/** A place where a customer's parcels may be left. */
export interface SafePlace {
  location_id: string;
  name: string;
  type: string;
  status: 'ACTIVE' | 'PENDING_APPROVAL';
}

/** By customer. */
export const safePlacesIn = stateOf(() => new Map<string, SafePlace[]>());

export const safePlace = (fields: Partial<SafePlace> = {}): SafePlace => ({
  location_id: newId('safe-place'),
  name: 'Office reception',
  type: 'RECEPTION',
  status: 'ACTIVE',
  ...fields,
});

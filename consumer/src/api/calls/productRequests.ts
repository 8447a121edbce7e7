import { path } from '@marevo/ui/client';
import { get, post } from '../call';

/** What a merchant offers in answer to a request. */
export interface ProductRequestOffer {
  offer_id: string;
  product_id: string;
  product_name: string;
  merchant_name: string;
  merchant_verified?: boolean;
  /** The price of one. */
  price: number | string;
  condition_label?: string | null;
  ready_in_hours?: number | null;
  /** "SUBMITTED" while the customer can answer it. */
  status: string;
  /** What the merchant writes about the offer. */
  message?: string | null;
  can_accept?: boolean;
  cannot_accept_reason?: string | null;
}

/** Something that the shops are asked to find. */
export interface ProductRequest {
  request_id: string;
  product_name: string;
  status: string;
  category_name?: string | null;
  brand?: string | null;
  quantity: number;
  budget_max?: number | string | null;
  /** How long merchants may answer. */
  expires_at?: string | null;
  description?: string | null;
  offers: ProductRequestOffer[];
  can_cancel?: boolean;
}

export const listProductRequests = () => get<{ requests: ProductRequest[] }>('/consumer/product-requests');

export interface NewProductRequest {
  productName: string;
  categoryId: string;
  brand?: string;
  description?: string;
  quantity: number;
  budgetMax?: number;
}

export const createProductRequest = (request: NewProductRequest) => post('/consumer/product-requests', request);

export const cancelProductRequest = async (requestId: string) =>
  post(path`/consumer/product-requests/${requestId}/cancel`);

export const acceptRequestOffer = async (offerId: string) =>
  post(path`/consumer/product-request-offers/${offerId}/accept`);

export const declineRequestOffer = async (offerId: string) =>
  post(path`/consumer/product-request-offers/${offerId}/decline`);

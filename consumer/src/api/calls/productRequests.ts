import { get, post } from '../call';
import { path } from '../path';

/** "Find it for me": the customer's requests with the merchants' offers. */
export const listProductRequests = () => get('/consumer/product-requests');

interface NewProductRequest {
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

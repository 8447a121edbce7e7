import { typedAmount, typedCount } from '@marevo/ui';
import type { NewProductRequest } from '../../api/calls/productRequests';

/** What the customer has typed. */
export interface RequestForm {
  productName: string;
  categoryId: string;
  brand: string;
  details: string;
  quantity: string;
  budget: string;
}

export const EMPTY_REQUEST: RequestForm = {
  productName: '',
  categoryId: '',
  brand: '',
  details: '',
  quantity: '1',
  budget: '',
};

const SHORTEST_NAME = 3;

/** What the customer still has to do before the request can go out. */
export function missingInRequest(
  { productName, categoryId, quantity, budget }: RequestForm,
  categories: readonly { category_id: string }[],
): string | false {
  if (productName.trim().length < SHORTEST_NAME) return 'Name the product.';
  if (!categories.some(({ category_id }) => category_id === categoryId)) return 'Choose a category.';
  const isReadable = typedAmount(budget) !== undefined && typedCount(quantity) !== undefined;
  return !isReadable && 'Check the quantity and the budget.';
}

/** The request as it is sent. What was left empty is left out. */
export function newRequest({
  productName,
  categoryId,
  brand,
  details,
  quantity,
  budget,
}: RequestForm): NewProductRequest {
  const budgetMax = Number(typedAmount(budget));
  return {
    productName: productName.trim(),
    categoryId,
    ...(brand.trim() && { brand: brand.trim() }),
    ...(details.trim() && { description: details.trim() }),
    quantity: Number(typedCount(quantity)) || 1,
    ...(budgetMax > 0 && { budgetMax }),
  };
}

import { queryOptions } from '@tanstack/react-query';
import {
  getReturnDestinations,
  previewReturn,
  type ReturnChoices,
  type ReturnedItem,
} from '../../../api/calls/returns';

export const returnDestinationsQuery = ({ orderId, itemId }: ReturnedItem) =>
  queryOptions({
    queryKey: ['return-destinations', itemId, orderId],
    queryFn: () => getReturnDestinations({ orderId, itemId }),
    retry: false,
  });

/** What exactly these choices would cost and bring back: asked anew each time. */
export const returnPreviewQuery = ({ orderId, itemId }: ReturnedItem, choices: ReturnChoices) =>
  queryOptions({
    queryKey: ['return-preview', itemId, orderId, choices],
    queryFn: () => previewReturn({ orderId, itemId }, choices),
    retry: false,
    staleTime: 0,
    gcTime: 0,
  });

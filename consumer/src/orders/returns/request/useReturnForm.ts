import { lookUp, NotSentError, useNetworkStatus } from '@marevo/ui';
import { queryOptions, useQuery } from '@tanstack/react-query';
import {
  getReturnDestinations,
  previewReturn,
  type ReturnChoices,
  type ReturnedItem,
  requestReturn,
} from '../../../api/calls/returns';
import type { ReturnableItem } from '../../../records/orders/returnRecords';
import { useCustomerForm } from '../../../shared/useCustomerForm';
import { PART_RETURN_REASONS, selectedReason } from '../partReturns';
import { returnQuantity, returnReason, reviewedReturnFee } from '../returnRules';
import { firstMissing, missingInReturn, PRICED_BY } from './missingInReturn';
import { chosenPointId, emptyReturnForm, isMerchantReturn, RETURN_REASON_LABEL, returnChoices } from './returnForm';

interface ReturnFormOptions {
  orderId: string;
  item: ReturnableItem;
  /** The four steps for a vehicle part, which ask for a preview at the last one. */
  parts: boolean;
  showsPreview: boolean;
}

/** The choices of a request with what the server says to them. */
export function useReturnForm({ orderId, item, parts, showsPreview }: ReturnFormOptions) {
  const { online } = useNetworkStatus();
  const kept = useCustomerForm(`return ${item.order_line_item_id}`, emptyReturnForm(item.quantity), {
    outlivesApp: true,
  });
  const { values: form, change, clear } = kept;
  const at = { orderId, itemId: item.order_line_item_id };
  const points = useQuery(returnDestinationsQuery(at));

  const { reasonCode, details, condition, packaging, pickedPointId } = form;
  const options = points.data?.options ?? [];
  const isToMerchant = isMerchantReturn(points.data);
  const pointId = chosenPointId(options, pickedPointId);
  const canChoosePoint = isRead(points) && (isToMerchant || options.length > 0);
  const destination = canChoosePoint ? (isToMerchant ? 'MERCHANT' : pointId) : undefined;
  const reason = parts
    ? selectedReason(PART_RETURN_REASONS, reasonCode, details)
    : (returnReason(reasonCode, lookUp(RETURN_REASON_LABEL, reasonCode), details) ?? '');
  const quantity = returnQuantity(form.quantity, item.quantity);
  const answers = { quantity, reasonCode, reason, condition, packaging, destination };

  const choices = returnChoices(form, item.quantity, points.data);
  const isReachable = canChoosePoint && (online || !parts);
  const preview = useQuery({
    ...returnPreviewQuery(at, choices),
    enabled: !firstMissing(missingInReturn(answers), PRICED_BY) && isReachable && showsPreview,
  });
  const missing = missingInReturn({ ...answers, refund: preview.data?.refund?.estimated_refund });
  const fee = isRead(preview) ? reviewedReturnFee(preview.data) : null;
  const body =
    fee !== null && isReachable && !firstMissing(missing) ? { reason, choices, acceptedReturnFee: fee } : undefined;
  return {
    at,
    kept,
    form,
    change,
    clear,
    online,
    points,
    isToMerchant,
    pointId,
    canChoosePoint,
    missing,
    preview,
    choices,
    /** All is answered, and its price is known. */
    isReady: body !== undefined,
    /** Requests the return, and gives its id. */
    request: async () => {
      if (!body) throw new NotSentError('Check the return details first.');
      return (await requestReturn(at, body))?.return_case_id;
    },
  };
}

export type ReturnFormState = ReturnType<typeof useReturnForm>;

interface Read {
  isFetchedAfterMount: boolean;
  isFetching: boolean;
  isError: boolean;
}

/** Whether a read that money depends on was made for this form, and is not in doubt. */
const isRead = ({ isFetchedAfterMount, isFetching, isError }: Read) => isFetchedAfterMount && !isFetching && !isError;

const returnDestinationsQuery = ({ orderId, itemId }: ReturnedItem) =>
  queryOptions({
    queryKey: ['return-destinations', itemId, orderId],
    queryFn: () => getReturnDestinations({ orderId, itemId }),
    retry: false,
  });

/** What exactly these choices would cost and bring back: asked anew each time. */
const returnPreviewQuery = ({ orderId, itemId }: ReturnedItem, choices: ReturnChoices) =>
  queryOptions({
    queryKey: ['return-preview', itemId, orderId, choices],
    queryFn: () => previewReturn({ orderId, itemId }, choices),
    retry: false,
    staleTime: 0,
    gcTime: 0,
  });

import type {
  ReturnChoices,
  ReturnCondition,
  ReturnDestinations,
  ReturnPoint,
  ReturnReason,
} from '../../../api/calls/returns';
import { returnQuantity } from '../returnRules';

export const RETURN_REASON_LABEL: Record<ReturnReason, string> = {
  WRONG_ITEM: 'I received the wrong item',
  NOT_AS_DESCRIBED: 'The item is different from the listing',
  DEFECTIVE: 'The item does not work',
  MISSING_PARTS: 'Parts or accessories are missing',
  DAMAGED_ON_ARRIVAL: 'The item arrived damaged',
  WRONG_SIZE_OR_VARIANT: 'I ordered the wrong size or option',
  CHANGED_MIND: 'I changed my mind',
  OTHER: 'Another reason',
};

export const RETURN_CONDITION_LABEL: Record<ReturnCondition, string> = {
  UNOPENED: 'Unopened, seal intact',
  OPENED_UNUSED: 'Opened but not used',
  USED_GOOD: 'Used, in good condition',
  USED_DAMAGED: 'Used and damaged',
  DAMAGED: 'Damaged (as I received it)',
  INCOMPLETE: 'Parts or accessories missing',
};

/** A request for a return as typed and chosen so far. An empty text stands for what is still open. */
export interface ReturnForm {
  quantity: string;
  reasonCode: ReturnReason | '';
  details: string;
  condition: ReturnCondition | '';
  packaging: '' | 'yes' | 'no';
  /** The return point that the customer picked; without one the usual point holds. */
  pickedPointId: string;
}

export const emptyReturnForm = (bought: number): ReturnForm => ({
  quantity: bought === 1 ? '1' : '',
  reasonCode: '',
  details: '',
  condition: '',
  packaging: '',
  pickedPointId: '',
});

/** The customer collected the item from the merchant, and takes it back there. */
export const isMerchantReturn = (destinations?: ReturnDestinations) => destinations?.original_method === 'MERCHANT';

/** The picked return point while it is still offered, or the most likely one while none is picked. */
export function chosenPointId(options: readonly ReturnPoint[], picked: string): string {
  if (picked) return options.some(({ id }) => id === picked) ? picked : '';
  const only = options.length === 1 ? options[0] : undefined;
  return (options.find(({ original }) => original) ?? options.find(({ nearest }) => nearest) ?? only)?.id ?? '';
}

/** What the server previews, and what is requested then. */
export function returnChoices(form: ReturnForm, bought: number, destinations?: ReturnDestinations): ReturnChoices {
  const { reasonCode, condition, packaging, pickedPointId } = form;
  return {
    quantity: returnQuantity(form.quantity, bought) ?? undefined,
    reasonCode: reasonCode || undefined,
    declaredCondition: condition || undefined,
    originalPackagingAvailable: packaging ? packaging === 'yes' : undefined,
    ...(!isMerchantReturn(destinations) && {
      destinationType: 'PUDO_STATION' as const,
      destinationId: chosenPointId(destinations?.options ?? [], pickedPointId),
    }),
  };
}

/** The numbers of pieces that are chosen with one tap. */
export const quickQuantities = (bought: number): number[] =>
  [...new Set([1, 5, 10, 25, 50, 100, bought])].filter((quantity) => quantity <= bought);

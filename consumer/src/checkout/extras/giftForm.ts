/** A gift as it is being filled in. */
export interface GiftForm {
  on: boolean;
  message: string;
  senderName: string;
  instructions: string;
}

export const EMPTY_GIFT: GiftForm = { on: false, message: '', senderName: '', instructions: '' };

export interface GiftRequest {
  message?: string;
  senderName?: string;
  deliveryInstructions?: string;
}

/**
 * What the server gets about the gift; nothing if the order is none. With blank texts only, it is a gift all the same.
 */
export function giftBody({ on, message, senderName, instructions }: GiftForm): GiftRequest | undefined {
  if (!on) return undefined;
  return {
    message: message.trim() || undefined,
    senderName: senderName.trim() || undefined,
    deliveryInstructions: instructions.trim() || undefined,
  };
}

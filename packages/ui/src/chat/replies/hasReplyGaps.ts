const GAP = /\[(order number|store name)\]|\{(order_number|store_name)\}/i;

/** Whether a message still holds a placeholder of a prepared reply. */
export const hasReplyGaps = (text: string): boolean => GAP.test(text);

/** How a chat names an order of which it knows only the id. */
export const shortOrderNumber = (orderId: string): string => orderId.slice(-6).toUpperCase();

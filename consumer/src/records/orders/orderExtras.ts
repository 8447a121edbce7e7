/** Who an order is a gift for. */
export interface OrderGift {
  order_number?: string | null;
  /** Missing if the order is no gift. */
  gift?: {
    recipient_name?: string | null;
    recipient_phone?: string | null;
    message?: string | null;
    sender_name?: string | null;
    delivery_instructions?: string | null;
  } | null;
}

export interface OrderRewards {
  order_number?: string | null;
  /** "NO_PROGRAMME" if no points are given. */
  status: string;
  message?: string | null;
  entries?: { points: number; description?: string | null; type: string }[] | null;
}

/** An item of an earlier order, then and now. */
export interface ReorderItem {
  key: string;
  can_add: boolean;
  /** Why this item can't be added to the cart. */
  message?: string | null;
  price_changed: boolean;
  previous: { quantity: number; name: string; variant?: string | null; merchant: string; unit_price: string };
  current: { merchant?: string | null; unit_price?: string | null };
}

export interface ReorderPreview {
  message: string;
  notice?: string | null;
  summary: { available: number };
  items: ReorderItem[];
}

export interface ReorderResult {
  message: string;
  /** What the customer can do next. */
  next: string;
  skipped?: { key: string; name: string; message?: string | null }[] | null;
}

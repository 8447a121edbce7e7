import type { OrderState } from '@marevo/ui';
import type { PartCompatibility } from '../goods/partCompatibility';

/** One of the states that this app knows, or a newer one of the server. */
type State = OrderState | (string & {});

/** The part of an order that one shop or restaurant fills. */
export interface OrderLine {
  order_line_id: string;
  merchant_id: string;
  merchant?: { business_name?: string | null } | null;
  line_state: State;
  line_subtotal: string;
  estimated_ready_at?: string | null;
  fulfillment_group_id?: string | null;
  /** How the line reaches the customer. */
  fulfillmentGroup?: {
    /** "DELIVERY" or "PICKUP". */
    type?: string;
    state?: State;
    merchant_dispatched_at?: string | null;
    pin_confirmed_at?: string | null;
    /** Where the shop or restaurant hands it out. */
    pickup_address?: string | null;
  } | null;
}

/** One thing that was bought, as it was listed then. */
export interface PurchasedItem {
  order_line_item_id: string;
  order_line_id: string;
  product_id?: string | null;
  merchant_product_id?: string | null;
  product_name?: string | null;
  quantity: number;
  variant_options?: Record<string, string> | null;
  condition_label?: string | null;
  sku?: string | null;
  manufacturing_country_name?: string | null;
  warranty?: { summary?: string | null } | null;
  refurbished?: { details: string; functional_condition: string; cosmetic_condition: string } | null;
  /** Set if a restaurant cooked it. */
  prepared_food?: unknown;
  /** The options chosen for a meal. */
  food_choices?: readonly string[] | null;
  health_purchase?: { facts?: readonly { key: string; label: string; value: string }[] | null } | null;
  farm_goods_purchase?: unknown;
  motors_purchase?: { compatibility?: PartCompatibility | null } | null;
}

/** A second-hand thing that the customer collects. */
export interface C2cCollectionEntry {
  line_id: string;
  name: string;
  price: string;
  state: string;
  station?: { name: string; address?: string | null } | null;
  /** When it must be collected at the latest. */
  deadline?: string | null;
}

/** Where the food of one group waits for the customer. */
export interface FoodPickup {
  group_id: string;
  name: string;
  address?: string | null;
  /** "READY", "COLLECTED", "REVIEW" or another value. */
  state: string;
  deadline?: string | null;
}

/** Somebody else who receives the order. */
export interface OrderRecipient {
  name?: string | null;
  phone?: string | null;
  confirmed?: boolean;
  /** "EMAILED": they got the delivery authorisation. */
  notice_status?: string | null;
  /** The page on which the recipient confirms. */
  link?: string | null;
}

export interface OrderRecord {
  order: {
    order_id: string;
    state: State;
    created_at: string;
    /** "DELIVERY", or another value for an order that the customer collects. */
    fulfillment_type: string;
    /** "C2C" if it was bought from people. */
    commerce_model?: string | null;
    delivery_timing?: string | null;
    delivery_scheduled_for?: string | null;
    delivery_window_end?: string | null;
  };
  /** The state of the order as a whole. */
  rollup_state?: State | null;
  lines: OrderLine[];
  purchased_items?: PurchasedItem[] | null;
  is_restaurant_order?: boolean;
  delivery?: { total: string; factors_line?: string | null } | null;
  recipient?: OrderRecipient | null;
  payment?: { state?: string | null; amount?: string | null } | null;
  c2c_collection?: C2cCollectionEntry[] | null;
  food_pickups?: FoodPickup[] | null;
  food_restaurants?: { id: string; name: string }[] | null;
}

/** The state that the pages show for an order. */
export const shownState = ({ order, rollup_state }: Pick<OrderRecord, 'order' | 'rollup_state'>): string =>
  rollup_state ?? order.state;

export const CLOSED_ORDER_STATES: ReadonlySet<string> = new Set([
  'COMPLETE',
  'CANCELLED',
  'CUSTOMER_CANCELLED',
  'RESOLVED_RELEASE',
  'RESOLVED_REFUND',
] satisfies OrderState[]);

/** In these states, the goods of this shop never come. */
export const CLOSED_LINE_STATES: ReadonlySet<string> = new Set([
  'MERCHANT_REJECTED',
  'ITEM_UNAVAILABLE',
  'CUSTOMER_CANCELLED',
  'CANCELLED',
  'RESOLVED_REFUND',
] satisfies OrderState[]);

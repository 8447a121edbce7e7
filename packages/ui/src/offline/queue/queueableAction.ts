/** A small action that the device may keep and send later: exactly these fields, and no others. */
export type QueueableAction =
  | SendChatDraft
  | { kind: 'MARK_READ'; conversationId: string }
  | { kind: 'SET_LOCAL_PREFERENCE'; key: string; value: string | number | boolean }
  | HandoffVerify
  | { kind: 'PICKUP_SCAN'; fulfillmentGroupId: string; occurredAt: string }
  | { kind: 'TELEMETRY_FLUSH'; throughSeq: number }
  | PudoIntakeScan
  | PudoCollectionVerify
  | PosSale;

/**
 * Derived from the union, so a new action type adds its kind here by itself.
 */
export type ActionKind = QueueableAction['kind'];
/**
 * Picks the member with that kind: `ActionOfKind<'MARK_READ'>` has a `conversationId`, which lets
 * a handler use its fields without a check.
 */
export type ActionOfKind<Kind extends ActionKind> = Extract<QueueableAction, { kind: Kind }>;

interface SendChatDraft {
  kind: 'SEND_CHAT_DRAFT';
  draftId: string;
  text: string;
  context: { type: 'ORDER' | 'REFUND'; id: string } | null;
  conversationId?: string;
}

interface HandoffVerify {
  kind: 'HANDOFF_VERIFY';
  orderId: string;
  /**
   * The field's name matters: `carriesPin` looks for a `pin` key, and under another name the
   * action would neither expire nor be removed with the other PINs.
   */
  pin: string;
  latitude: number;
  longitude: number;
  offlineCapturedAt: string;
}

type PudoNode = 'pudos' | 'stations';

interface PudoIntakeScan {
  kind: 'PUDO_INTAKE_SCAN';
  nodeKind: PudoNode;
  nodeId: string;
  legId: string;
  referenceCode: string;
  /**
   * Null stands for no value, but the key itself is required, unlike the optional fields of
   * `PosSale`.
   */
  binCode: string | null;
  weightKg: number | null;
  scannedAt: string;
}

interface PudoCollectionVerify {
  kind: 'PUDO_COLLECTION_VERIFY';
  nodeKind: PudoNode;
  nodeId: string;
  orderId: string;
  /**
   * Falls under the same age limit as the PIN of a handoff, through the same key name.
   */
  pin: string;
  latitude: number | null;
  longitude: number | null;
  offlineCapturedAt: string;
}

/** Amounts are decimal texts, as the server takes them. */
interface PosSale {
  kind: 'POS_SALE';
  clientRequestId: string;
  locationId: string | null;
  items: PosItem[];
  paymentMethod: 'CASH' | 'BANK';
  bankReference: string | null;
  discountAmount: string | null;
  capturedAt: string;
  rapid?: boolean;
  sessionId?: string | null;
  cashReceived?: string | null;
  discountReason?: string | null;
  customerPhone?: string | null;
  saleMode?: 'RETAIL' | 'TAKEAWAY' | 'DINE_IN';
  tableLabel?: string | null;
  sendToKitchen?: boolean;
}

export interface PosItem {
  merchantProductId: string;
  quantity: number;
  /**
   * Text keeps the digits exact, where numbers would not: 0.1 + 0.2 gives 0.30000000000000004.
   */
  unitPrice: string;
  expectedExtraPrice?: string;
  saleUnitPrice?: string;
  /**
   * The queue is stored as JSON, so a value that JSON can't hold would not come back the same
   * after a restart.
   */
  customization?: unknown;
}

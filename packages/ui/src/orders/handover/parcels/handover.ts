/** A transfer of parcels between two parties of the delivery network, as the server gives it. */
export interface Handover {
  handover_id: string;
  /** A key of `HANDOVER_STATUS_LABEL`. */
  status: string;
  /** Goes back with the receiver's check. */
  version: string | number;
  /** "SENDER": the user's party hands the parcels over. */
  role: string;
  sender: HandoverParty;
  receiver: HandoverParty;
  items: HandoverItem[];
  /** The receiver has checked the parcels and has a PIN for the sender. */
  awaiting_sender_pin?: boolean;
  /** The receiver's PIN as the sender sees it. */
  pin?: { state: string; expires_at?: string | null } | null;
}

export interface HandoverParty {
  name?: string | null;
  type: string;
}

export interface HandoverItem {
  item_id: string;
  parcel?: HandoverParcel | null;
  photos?: unknown[] | null;
  /** "PENDING" or a `HandoverDecision`. */
  decision: string;
  /** The server has recorded the move. */
  applied?: boolean;
}

export type HandoverDecision = 'RECEIVED' | 'MISSING' | 'DAMAGED' | 'WRONG_PARCEL';

/** One leg of a parcel's journey. */
export interface HandoverParcel {
  leg_id: string;
  /** The merchant's name. */
  merchant: string;
  leg_reference_code: string;
  items: { quantity: number; name: string }[];
  status: string;
  build_intake?: BuildIntake | null;
}

/** Building materials, which are taken as one whole load. */
export interface BuildIntake {
  weightKg: number | null;
  longestCm: number | null;
  heaviestKg: number | null;
  flags: string[];
  /** Why the receiver must not take it. */
  refusal: string | null;
}

/** A receiver, and the parcels that the user's party can hand to it. */
export interface HandoverCandidate {
  receiver_type: string;
  receiver_id: string;
  receiver_name?: string | null;
  parcels: HandoverParcel[];
}

export interface HandoverCheck {
  version: string | number;
  decisions: { itemId: string; decision: HandoverDecision; note?: string }[];
}

/** How an app reaches its server. Each operation fails with an error whose message may be shown. */
export interface HandoverApi {
  /** What the user's party sends and receives. */
  list: () => Promise<{ outgoing: Handover[]; incoming: Handover[] }>;
  candidates: () => Promise<HandoverCandidate[]>;
  start: (start: {
    receiverType: string;
    receiverId: string;
    legIds: string[];
    clientRequestId: string;
  }) => Promise<unknown>;
  /** Takes a photo in base64. Without it no photos are offered. */
  addPhoto?: (
    handoverId: string,
    itemId: string,
    photo: string,
  ) => Promise<{ items: { item_id: string; photos?: unknown[] | null }[] }>;
  decide: (
    handoverId: string,
    check: HandoverCheck,
  ) => Promise<{ status: string; handover_pin?: string | null; handover_pin_expires_at?: string | null }>;
  confirmPin: (handoverId: string, pin: string) => Promise<{ status: string }>;
  cancel: (handoverId: string) => Promise<unknown>;
}

/** What each card of the panel is told. */
export interface HandoverCardProps {
  h: Handover;
  api: HandoverApi;
  /** Whether the card may act now. */
  online: boolean;
  guided: boolean;
  counter: boolean;
  /**
   * Shows what came of an action and reads everything again. With `whileWaiting`, the text goes once this handover no
   * longer waits.
   */
  onDone: (text: string, whileWaiting?: boolean) => void;
  onError: (error: unknown) => void;
}

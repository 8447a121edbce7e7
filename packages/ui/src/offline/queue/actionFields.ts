import {
  anything,
  dateTime,
  type FieldRule,
  flag,
  listOf,
  matching,
  numberFrom,
  oneOf,
  optional,
  orNull,
  recordOf,
  textOf,
  wholeFrom,
} from './fieldRules';
import type { ActionKind, ActionOfKind, PosItem } from './queueableAction';

type RulesFor<Kind extends ActionKind> = Record<Exclude<keyof ActionOfKind<Kind>, 'kind'>, FieldRule>;

const id = textOf(1);
const money = matching(/^\d+(\.\d{1,2})?$/);
const pin = matching(/^\d{4}$/);
const latitude = numberFrom(-90, 90);
const longitude = numberFrom(-180, 180);
const pudoNode = oneOf('pudos', 'stations');

const price = matching(/^\d{1,10}(\.\d{1,2})?$/);

const posItem: Record<keyof PosItem, FieldRule> = {
  merchantProductId: id,
  quantity: wholeFrom(1),
  unitPrice: money,
  expectedExtraPrice: optional(matching(/^\d{1,12}(\.\d{1,2})?$/)),
  saleUnitPrice: optional((value) => price(value) && Number(value) > 0),
  customization: anything,
};

/** The fields that each kind has beside `kind`, with their rules. */
export const ACTION_FIELDS: { [Kind in ActionKind]: RulesFor<Kind> } = {
  SEND_CHAT_DRAFT: {
    draftId: id,
    text: matching(/\S/),
    context: orNull(recordOf({ type: oneOf('ORDER', 'REFUND'), id: textOf(0) })),
    conversationId: optional(textOf(1, 64)),
  },
  MARK_READ: { conversationId: id },
  SET_LOCAL_PREFERENCE: {
    key: id,
    value: (value) => ['string', 'number', 'boolean'].includes(typeof value),
  },
  HANDOFF_VERIFY: { orderId: id, pin, latitude, longitude, offlineCapturedAt: dateTime },
  PICKUP_SCAN: { fulfillmentGroupId: id, occurredAt: dateTime },
  TELEMETRY_FLUSH: { throughSeq: wholeFrom(0) },
  PUDO_INTAKE_SCAN: {
    nodeKind: pudoNode,
    nodeId: id,
    legId: id,
    referenceCode: id,
    binCode: orNull(textOf(1, 32)),
    weightKg: orNull((value) => numberFrom(0, 2000)(value) && value !== 0),
    scannedAt: dateTime,
  },
  PUDO_COLLECTION_VERIFY: {
    nodeKind: pudoNode,
    nodeId: id,
    orderId: id,
    pin,
    latitude: orNull(latitude),
    longitude: orNull(longitude),
    offlineCapturedAt: dateTime,
  },
  POS_SALE: {
    clientRequestId: textOf(1, 64),
    locationId: orNull(id),
    items: listOf(1, 100, recordOf(posItem)),
    paymentMethod: oneOf('CASH', 'BANK'),
    bankReference: orNull(textOf(0, 120)),
    discountAmount: orNull(money),
    capturedAt: dateTime,
    rapid: optional(flag),
    sessionId: optional(orNull(textOf(1, 64))),
    cashReceived: optional(orNull(money)),
    discountReason: optional(orNull(textOf(0, 200))),
    customerPhone: optional(orNull(matching(/^(\+\d{9,15}|0\d{9})$/))),
    saleMode: optional(oneOf('RETAIL', 'TAKEAWAY', 'DINE_IN')),
    tableLabel: optional(orNull(textOf(0, 40))),
    sendToKitchen: optional(flag),
  },
};

import { assertQueueable } from './assertQueueable';
import {
  enableOfflineKinds,
  MERCHANT_OFFLINE_KINDS,
  OfflineActionNotQueueableError,
  PUDO_OFFLINE_KINDS,
  RIDER_OFFLINE_KINDS,
} from './offlineKinds';
import type { ActionKind } from './queueableAction';

const AT = '2026-03-01T09:05:00.000Z';

const samples: Record<ActionKind, Record<string, unknown>> = {
  SEND_CHAT_DRAFT: { draftId: 'd1', text: 'Is the rice here?', context: null },
  MARK_READ: { conversationId: 'c1' },
  SET_LOCAL_PREFERENCE: { key: 'sound', value: false },
  HANDOFF_VERIFY: { orderId: 'o1', pin: '0417', latitude: 0.31, longitude: 32.58, offlineCapturedAt: AT },
  PICKUP_SCAN: { fulfillmentGroupId: 'g1', occurredAt: AT },
  TELEMETRY_FLUSH: { throughSeq: 0 },
  PUDO_INTAKE_SCAN: {
    nodeKind: 'pudos',
    nodeId: 'n1',
    legId: 'l1',
    referenceCode: 'R-1',
    binCode: null,
    weightKg: 2000,
    scannedAt: AT,
  },
  PUDO_COLLECTION_VERIFY: {
    nodeKind: 'stations',
    nodeId: 'n1',
    orderId: 'o1',
    pin: '0417',
    latitude: null,
    longitude: null,
    offlineCapturedAt: AT,
  },
  POS_SALE: {
    clientRequestId: 'r1',
    locationId: null,
    items: [{ merchantProductId: 'p1', quantity: 2, unitPrice: '4500' }],
    paymentMethod: 'CASH',
    bankReference: null,
    discountAmount: '500.50',
    capturedAt: AT,
  },
};

const action = (kind: string, change: object = {}) => ({ kind, ...samples[kind as ActionKind], ...change });
const item = (change: object) => ({ items: [{ merchantProductId: 'p1', quantity: 1, unitPrice: '1', ...change }] });

const enableAll = () => enableOfflineKinds([...RIDER_OFFLINE_KINDS, ...PUDO_OFFLINE_KINDS, ...MERCHANT_OFFLINE_KINDS]);

test('the kinds of other apps are refused until their app enables them', () => {
  expect(() => assertQueueable(action('POS_SALE'))).toThrow(OfflineActionNotQueueableError);
  expect(() => enableOfflineKinds(['SEND_CHAT_DRAFT'])).toThrow('Offline action not found: SEND_CHAT_DRAFT');
  enableAll();
  for (const kind of Object.keys(samples)) {
    const checked = assertQueueable(action(kind));
    expect(checked).toEqual(action(kind));
    expect(Object.isFrozen(checked)).toBe(true);
  }
});

describe('in an app that queues every kind', () => {
  beforeAll(enableAll);

  it.each([
    ['SEND_CHAT_DRAFT', { context: { type: 'REFUND', id: 'r1' }, conversationId: 'c1' }],
    ['SEND_CHAT_DRAFT', { conversationId: undefined }],
    ['POS_SALE', { sessionId: null, customerPhone: '0701234567', saleMode: 'DINE_IN', rapid: true }],
    ['POS_SALE', item({ saleUnitPrice: '0.50', customization: { size: 'L' } })],
  ])('takes a %s with %j', (kind, change) => {
    expect(assertQueueable(action(kind, change))).toEqual(action(kind, change));
  });

  it.each([
    ['SEND_CHAT_DRAFT', { priority: 1 }],
    ['SEND_CHAT_DRAFT', { toString: 'x' }],
    ['SEND_CHAT_DRAFT', { text: ' \n ' }],
    ['SEND_CHAT_DRAFT', { context: undefined }],
    ['SEND_CHAT_DRAFT', { context: { type: 'ORDER', id: 'o1', note: 'x' } }],
    ['SEND_CHAT_DRAFT', { conversationId: null }],
    ['SEND_CHAT_DRAFT', { conversationId: 'c'.repeat(65) }],
    ['HANDOFF_VERIFY', { pin: '12345' }],
    ['HANDOFF_VERIFY', { latitude: Number.NaN }],
    ['HANDOFF_VERIFY', { offlineCapturedAt: 'yesterday' }],
    ['HANDOFF_VERIFY', { offlineCapturedAt: '2026-13-01T09:05:00Z' }],
    ['PUDO_INTAKE_SCAN', { weightKg: 0 }],
    ['TELEMETRY_FLUSH', { throughSeq: 1.5 }],
    ['POS_SALE', { items: [] }],
    ['POS_SALE', { bankReference: undefined }],
    ['POS_SALE', { saleMode: null }],
    ['POS_SALE', { customerPhone: '701234567' }],
    ['POS_SALE', item({ saleUnitPrice: '0.00' })],
    ['POS_SALE', item({ saleUnitPrice: null })],
    ['POS_SALE', item({ unitPrice: '1.505' })],
    ['constructor', {}],
  ])('refuses a %s with %j', (kind, change) => {
    expect(() => assertQueueable(action(kind, change))).toThrow(`Offline action not found: ${kind}`);
  });

  it.each([null, undefined, 'MARK_READ', []])('refuses %j', (value) => {
    expect(() => assertQueueable(value)).toThrow(OfflineActionNotQueueableError);
  });
});

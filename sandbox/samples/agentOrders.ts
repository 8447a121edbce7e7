import { type AgentCustomer, agentCustomer, agentCustomersIn } from '../records/agentCustomer';
import { instalmentPurchase, instalmentPurchasesIn } from '../records/instalmentPurchase';
import { type Order, order, ordersIn } from '../records/order';
import type { World } from '../server/World';
import { refundOrder } from '../services/shopping/refundOrder';
import { addShopping, fillCart, type Goods, ordered } from './customerShopping';

const CUSTOMERS: [name: string, phone: string, address: string][] = [
  ['Amina Nansubuga', '+256772345678', 'Bombo Road, Wandegeya, opposite the market'],
  ['Charles Okot', '+256701556201', 'Kisenyi, behind the bus park'],
  ['Esther Nabirye', '+256782019455', 'Ntinda, Kiwatule Road, blue gate'],
  ['Hassan Kiggundu', '+256754880312', 'Kabalagala, above the pharmacy'],
  ['Irene Atim', '+256776120984', 'Bukoto'],
  ['John Baptist Tumusiime Rwakibale', '+256703447120', 'Bukoto, Old Kira Road, flat 4, ask for the caretaker'],
  ['Agnes Nakimuli', '+256789330146', 'Wandegeya'],
  ['Betty Achieng', '+256774902213', 'Kisenyi'],
  ['David Ssekandi', '+256752118430', 'Nakasero market, stall 31'],
  ['Florence Kabahuma', '+256700635518', 'Ntinda'],
  ['Godfrey Wasswa', '+256781447302', ''],
  ['Harriet Nambooze', '+256756203977', 'Kabalagala'],
  ['Isaac Odongo', '+256772980641', 'Bukoto'],
  ['Juliet Kyomuhendo', '+256704516628', 'Wandegeya, near the library'],
  ['Kenneth Mayanja', '+256783650914', 'Nakasero'],
  ['Lydia Apio', '+256759071263', 'Kisenyi'],
  ['Margaret Nalwoga', '+256776834550', 'Ntinda, by the church'],
  ['Norah Tendo', '+256701329876', ''],
  ['Patrick Byaruhanga', '+256788214097', 'Bukoto'],
  ['Ritah Namazzi', '+256753946018', 'Kabalagala'],
  ['Samuel Ochieng', '+256774581329', 'Wandegeya'],
  ['Teopista Nantongo', '+256702867431', 'Kisenyi'],
  ['Vincent Kato', '+256785193264', 'Nakasero'],
];

const MINUTE = 60;
const DAY = 24 * 60 * MINUTE;

type Row = [number: string, customer: string, ago: number | undefined, fields: Partial<Order>, goods: Goods];

const ORDERS: Row[] = [
  [
    'MRV-104231',
    'Amina',
    12 * MINUTE,
    { state: 'OUT_FOR_DELIVERY', deliveryStates: ['PICKED_UP'] },
    { 'super-rice-5-kg--kasozi': 2, 'tray-of-30-eggs--nakasero-fresh': 1 },
  ],
  [
    'MRV-104229',
    'Charles',
    48 * MINUTE,
    { state: 'READY_FOR_PICKUP', collectable: true, fulfilment: 'PICKUP', stationId: 'pudo-wandegeya' },
    { 'phone-with-radio-and-torch--phone-centre': 1 },
  ],
  // The first order that visitors pay. It is airtime, which needs no PIN: no phone has the PINs of these orders.
  [
    'MRV-104226',
    'Esther',
    undefined,
    { state: 'NEW', payment: 'AWAITING_PAYMENT', fulfilment: 'PICKUP' },
    { 'airtime-ugx-10-000--phone-clinic': 2 },
  ],
  ['MRV-104224', 'Amina', 3 * 60 * MINUTE, { state: 'SUBSTITUTION_OFFERED' }, { 'steam-iron--kasozi': 1 }],
  [
    'MRV-104218',
    'John',
    7 * 60 * MINUTE,
    {
      state: 'PARTIALLY_FULFILLED',
      partStates: { kasozi: 'COMPLETE', 'family-pharmacy': 'PICKED_UP' },
      deliveryStates: ['DELIVERED', 'PICKED_UP'],
    },
    { 'maize-flour-2-kg--kasozi': 3, 'paracetamol-20-tablets--family-pharmacy': 1 },
  ],
  [
    'MRV-104203',
    'Hassan',
    2 * DAY,
    { state: 'COMPLETE', deliveryStates: ['DELIVERED'] },
    { 'sugar-1-kg--kasozi': 4, 'sliced-bread-1-kg--kasozi': 2 },
  ],
  [
    'MRV-104197',
    'Irene',
    3 * DAY,
    { state: 'CANCELLED', refundStates: ['PROCESSING'] },
    { 'android-phone-128-gb--phone-centre': 1 },
  ],
  [
    'MRV-104170',
    'Amina',
    9 * DAY,
    { state: 'COMPLETE', deliveryStates: ['DELIVERED'] },
    { 'fresh-milk-1-litre--nakasero-fresh': 6 },
  ],
];

function addInstalments(world: World, { customerId }: AgentCustomer): void {
  const deadline = world.timeIn(40 * DAY);
  instalmentPurchasesIn(world).push(
    instalmentPurchase({
      id: 'purchase-20260417',
      customerId,
      deadline,
      payments: [
        { id: 'MRV-PAY-5521', amount: '80000.00', date: world.timeIn(-3 * DAY) },
        { id: 'MRV-PAY-5310', amount: '100000.00', date: world.timeIn(-20 * DAY) },
      ],
      pendingPayment: { amount: '50000.00', state: 'SENDING', canContinueCard: false },
    }),
    instalmentPurchase({
      id: 'purchase-20260308',
      customerId,
      total: '150000.50',
      paid: '100000.00',
      remaining: '50000.50',
      items: [
        { quantity: 1, name: 'Steam iron' },
        { quantity: 2, name: 'Fast charger with cable' },
      ],
      payments: [{ id: 'MRV-PAY-4987', amount: '100000.00', date: world.timeIn(-50 * DAY) }],
      deadline: world.timeIn(6 * DAY),
    }),
    instalmentPurchase({
      id: 'purchase-20260119',
      customerId,
      status: 'COMPLETED',
      total: '90000.00',
      paid: '90000.00',
      remaining: '0.00',
    }),
    instalmentPurchase({
      id: 'purchase-20251202',
      customerId,
      status: 'CANCELLED',
      total: '320000.00',
      paid: '0.00',
      remaining: '0.00',
    }),
  );
}

/** The agent's customers, what they ordered and hold in their carts, and what the first one pays bit by bit. */
export function addCustomersAndOrders(world: World, agentId: string, most = CUSTOMERS.length): void {
  const customers = CUSTOMERS.slice(0, most).map(([name, phone, address]) =>
    agentCustomer({ agentId, name, phone, address }),
  );
  agentCustomersIn(world).push(...customers);
  for (const [number, firstName, ago, fields, goods] of ORDERS) {
    const customer = customers.find(({ name }) => name.startsWith(firstName));
    if (!customer) continue;
    const placed = order({
      number,
      customerId: customer.customerId,
      changedAt: ago === undefined ? undefined : world.timeIn(-ago),
      placedAt: world.timeIn(-(ago ?? 0) - 40 * MINUTE),
      items: ordered(world, goods),
      ...fields,
    });
    ordersIn(world).push(placed);
    if (fields.refundStates) refundOrder(world, placed, 'POSTED');
  }
  const [first, second] = customers;
  if (!first) return;
  addInstalments(world, first);
  addShopping(world, first);
  if (second) fillCart(world, second.customerId, { 'fast-charger-with-cable--phone-centre': 1 });
}

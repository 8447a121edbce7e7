/*
 * Gives one owner's wallet two unusual payouts and registers further fields with debts, a payout
 * policy and a statement of 150 earnings. The payouts go into the wallet itself, found by the
 * owner's id, while everything else is only laid over what is read under the owner's path. Times
 * are offsets in seconds from now, so the samples keep their age whenever a world is made.
 */
import { payout } from '../records/wallet';
import { furtherFieldsIn } from '../server/furtherFields';
import type { World } from '../server/World';
import { walletOf } from '../services/money/wallet';

const DAY = 24 * 60 * 60;

/** Two a day, the newest first. */
const earnings = (world: World) =>
  Array.from({ length: 150 }, (_, index) => {
    // Runs through seven amounts, from 2,400 to 4,500 in steps of 350, all of which halve to whole
    // numbers.
    const earning = 2_400 + (index % 7) * 350;
    // Index 0 was delivered 0.2 days ago, index 1 0.7 days ago and index 149 74.7 days ago.
    const days = index / 2 + 0.2;
    // Release comes 7 days after delivery: for index 0 in 6.8 days, for index 14 0.2 days ago.
    // Index 3 is MRV-104297 and index 89 MRV-104211, the orders that the two invoices below name.
    const order = {
      orderRef: `MRV-${104_300 - index}`,
      deliveredAt: world.timeIn(-days * DAY),
      earning: String(earning),
      payableAtDelivery: String(earning / 2),
      releaseAt: world.timeIn((7 - days) * DAY),
    };
    const half = String(earning / 2);
    // The single cases must stand before the check of age: index 3 is 1.7 days old and would be
    // plainly HELD, index 20 is 10.2 days old and would be RELEASED.
    if (index === 3) return { ...order, held: half, status: 'HELD_FOR_RETURN_OR_DISPUTE' };
    if (index === 5) {
      const allocations = [{ remaining: half }];
      return { ...order, held: half, allocations, status: 'HELD' };
    }
    if (index === 20) return { ...order, held: '0', usedForRefund: half, status: 'APPLIED_TO_REFUND' };
    if (days < 7) return { ...order, held: half, status: 'HELD' };
    return { ...order, held: '0', releasedAt: order.releaseAt, status: 'RELEASED' };
  });

interface Owner {
  id: string;
  /** The path under which clients read the owner's payouts. */
  path: string;
}

/**
 * Adds money that is held, owed, being checked and refused by its receiver. Only the payouts change what the wallet
 * holds.
 */
export function addMoneyInEveryState(world: World, { id, path }: Owner): void {
  const { payouts } = walletOf(world, id);
  // Put in front, the newer one first, so the list stays in order of time if the payouts already
  // there are older.
  payouts.unshift(
    payout({
      amount: 40_000,
      requestedAt: world.timeIn(-120),
      failureReason: 'This number can’t receive so much money this month. Choose another one.',
    }),
    payout({ amount: 15_000, requestedAt: world.timeIn(-1.5 * DAY), isBeingChecked: true }),
  );
  // Shared by both invoices: one still has 12,500 of its 18,000 open, which is the sum owed, and
  // the other was settled three days before it was due.
  const invoice = { reason: 'Refund to a customer', amount: '18000', dueAt: world.timeIn(-6 * DAY) };
  furtherFieldsIn(world).push({
    path: `${path}*`,
    where: { mobileMoneyDailyLimit: '5000000' },
    fields: {
      companyNote: 'The bank of this company pays on working days.',
      heldBalance: '23650',
      recovery: {
        owed: '12500',
        note: 'It is taken from your next earnings.',
        invoices: [
          {
            ...invoice,
            ...{ invoiceId: 'invoice-1', invoiceNumber: 'INV-2031', orderRef: 'MRV-104297' },
            ...{ outstanding: '12500', status: 'OPEN', overdue: true },
          },
          {
            ...invoice,
            ...{ invoiceId: 'invoice-2', invoiceNumber: 'INV-1987', orderRef: 'MRV-104211' },
            ...{ outstanding: '0', status: 'SETTLED', overdue: false, settledAt: world.timeIn(-9 * DAY) },
          },
        ],
      },
      payoutPolicy: {
        current: 'HALF',
        editable: true,
        note: 'What is held is there for returns.',
        nextReleaseAt: world.timeIn(DAY),
        options: [
          {
            code: 'HALF',
            title: 'Half at delivery',
            description: 'Half of each earning can be withdrawn at once. The rest follows after 7 days.',
          },
          { code: 'LATER', title: 'All after 7 days', description: 'You pay no fee. All of it is held for 7 days.' },
        ],
        statement: earnings(world),
      },
    },
  });
}

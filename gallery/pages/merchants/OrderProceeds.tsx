/*
 * Shows what a seller receives for an order in different states and wordings. Nearly all samples
 * reuse one set of amounts and vary the basis, the flags or the refund.
 */
import { OrderProceeds } from '@marevo/merchants/parts';
import type { ComponentProps } from 'react';
import { Sample } from '../../frame/Sample';

type Props = ComponentProps<typeof OrderProceeds>;

/**
 * The amounts agree with each other: 12.5 percent of 646000 is 80750, which leaves 565250. Keep
 * that when changing one of them.
 */
const MONEY = { order_value: '646000.00', commission: '80750.00', you_receive: '565250.00', basis: 'LOCKED' } as const;
const ESTIMATE = { ...MONEY, basis: 'ESTIMATED' } as const;

/**
 * A refund has three cases: after_refunds left out, given with new amounts, or null while it is
 * being checked.
 */
const SAMPLES: Record<string, Props> = {
  'An order on its way': { money: MONEY },
  'The same, compact': { money: MONEY, compact: true },
  'The same, in simple words': { money: MONEY, simple: true },
  'The buyer has not paid': { money: ESTIMATE, simple: true, awaitingPayment: true },
  'An estimate': { money: ESTIMATE },
  'An order of the past': { money: MONEY, historical: true },
  'After a refund': { money: { ...MONEY, after_refunds: { ...MONEY, you_receive: '400000.00' } } },
  'A refund that is being checked': { money: { ...MONEY, after_refunds: null } },
  'Nothing is known': { money: null },
};

export const Page = () =>
  Object.entries(SAMPLES).map(([name, props]) => (
    <Sample key={name} name={name}>
      <OrderProceeds {...props} />
    </Sample>
  ));

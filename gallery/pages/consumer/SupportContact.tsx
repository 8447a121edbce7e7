/*
 * Shows SupportContact with three sets of props, each in an OrderPaymentSample without a summary.
 */
import { SupportContact } from '@marevo/consumer/parts';
import type { ComponentProps } from 'react';
import { OrderPaymentSample } from '../../frame/OrderPaymentSample';

/**
 * The first form gets no orderId, although its sample has one. The last two differ only in the
 * button label.
 */
const FORMS: [name: string, props: ComponentProps<typeof SupportContact>][] = [
  ['Questions to the assistant', {}],
  ['The usual reasons', { orderId: 'o', quickOrderHelp: true }],
  ['With a label of its own', { orderId: 'o', quickOrderHelp: true, buttonLabel: 'I need help' }],
];

/** Folded at first: open each to see its form. */
export const Page = () =>
  FORMS.map(([name, props]) => (
    <OrderPaymentSample key={name} name={name} orderId="o" summary={null}>
      <SupportContact {...props} />
    </OrderPaymentSample>
  ));

/*
 * Checks the merged list of orders and the task named beside each, through the rendered rows.
 */
import { screen } from '@testing-library/react-native';
import { capabilities } from '../testing/capabilities';
import { openPart, settle } from '../testing/openScreen';
import { ReceivingQueueCard } from './ReceivingQueueCard';

const row = (id: string, left: object = {}) => ({
  purchase_order_id: id,
  wholesaler: 'Owino Traders',
  po_number: id,
  unbooked_lines: 0,
  ...left,
});

it('lists each order once, with what comes next', async () => {
  // Stands in two of the lists below, yet must appear once, at its place in the first.
  const both = row('PO-1', { open_claims: 1 });
  // PO-2 has both unbooked lines and an open claim, and the stock is named first. PO-3 has neither
  // and falls back to the plain check.
  const queue = {
    awaiting: [both],
    partial: [row('PO-2', { unbooked_lines: 2, open_claims: 1 })],
    issues: [both, row('PO-3'), row('PO-4', { open_claims: 1 })],
  };
  const me = { merchantId: 'm1', permissions: [], capabilities: capabilities() };
  await openPart(<ReceivingQueueCard />, { 'GET /me': me, 'GET /receiving': queue }, { assisted: false });
  await settle();
  expect(screen.getAllByText(/^PO-/).map(({ props }) => props.children)).toEqual([
    'PO-1 · Goods problem',
    'PO-2 · Stock not added',
    'PO-3 · Check goods',
    'PO-4 · Goods problem',
  ]);
});

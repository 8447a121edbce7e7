/*
 * Lets the professional send a price with a note on what it covers, or close the enquiry instead.
 * The typed amount is normalised at each render, and that one value serves the button's check, the
 * call and the test of success.
 */
import { AmountInput, Button, Section, serverNow, TextInput, typedAmount } from '@marevo/ui';
import { sendQuotation } from '../../api/calls/professionals';
import { useCustomerForm } from '../../shared/useCustomerForm';
import { CloseEnquiry } from './AskFirst';
import type { EnquiryPartProps } from './useEnquiry';

/** The professional names a price, or declines. */
export function SendQuotation({ page, thread }: EnquiryPartProps) {
  const { act, work } = page;
  const { enquiry_id: id } = thread.enquiry;
  const form = useCustomerForm(`quotation ${id}`, { typed: '', note: '' });
  const { change } = form;
  const { typed, note } = form.values;
  // Text that yields no amount becomes '', which Number reads as 0, so the button stays disabled.
  const amount = typedAmount(typed) ?? '';
  const send = () =>
    act({
      name: 'quote',
      sends: { amount, note },
      form,
      send: () => sendQuotation(id, { amount, note }),
      // Amounts are compared as numbers, so '150000' equals '150000.00'. A quotation that has run
      // out doesn't count, or an old one with the same price and note would pass for the new one.
      // Without an end date the comparison with NaN is false, and the quotation counts as valid.
      isDone: ({ enquiry: { quote_amount, quote_note, quote_valid_until } }) =>
        Number(quote_amount) === Number(amount) &&
        quote_note?.trim() === note.trim() &&
        !(Date.parse(quote_valid_until ?? '') <= serverNow()),
    });
  return (
    <Section title="Send a quotation">
      <AmountInput aboveZero label="Amount (UGX)" value={typed} onChange={(text) => change({ typed: text })} />
      <TextInput label="What it covers" multiline value={note} onChangeText={(text) => change({ note: text })} />
      <Button
        block
        disabled={!(Number(amount) > 0) || note.trim() === '' || work.busy}
        loading={work.running === 'quote'}
        onPress={send}
      >
        Send quotation
      </Button>
      <CloseEnquiry page={page} thread={thread} />
    </Section>
  );
}

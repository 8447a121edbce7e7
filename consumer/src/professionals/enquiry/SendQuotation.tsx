import { AmountInput, Button, Section, serverNow, TextInput, typedAmount } from '@marevo/ui';
import { useState } from 'react';
import { sendQuotation } from '../../api/calls/professionals';
import { CloseEnquiry } from './AskFirst';
import type { EnquiryPartProps } from './useEnquiry';

/** The professional names a price, or declines. */
export function SendQuotation({ page, thread }: EnquiryPartProps) {
  const { act, work } = page;
  const { enquiry_id: id } = thread.enquiry;
  const [typed, setTyped] = useState('');
  const amount = typedAmount(typed) ?? '';
  const [note, setNote] = useState('');
  const send = () =>
    act({
      name: 'quote',
      send: () => sendQuotation(id, { amount, note }),
      isDone: ({ enquiry: { quote_amount, quote_note, quote_valid_until } }) =>
        Number(quote_amount) === Number(amount) &&
        quote_note?.trim() === note.trim() &&
        !(Date.parse(quote_valid_until ?? '') <= serverNow()),
      onDone: () => {
        setTyped('');
        setNote('');
      },
    });
  return (
    <Section title="Send a quotation">
      <AmountInput label="Amount (UGX)" value={typed} onChange={setTyped} />
      <TextInput label="What it covers" multiline value={note} onChangeText={setNote} />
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

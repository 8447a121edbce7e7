import { Button, formatUgx, Section, serverNow, TextInput } from '@marevo/ui';
import { useState } from 'react';
import { sendQuotation } from '../../api/calls/professionals';
import { wholeShillings } from '../../texts/typedText';
import { CloseEnquiry } from './AskFirst';
import type { EnquiryPartProps } from './useEnquiry';

/** The professional names a price, or declines. */
export function SendQuotation({ page, thread }: EnquiryPartProps) {
  const { act, work } = page;
  const { enquiry_id: id } = thread.enquiry;
  const [amount, setAmount] = useState('');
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
        setAmount('');
        setNote('');
      },
    });
  return (
    <Section title="Send a quotation">
      <TextInput
        label="Amount (UGX)"
        inputMode="numeric"
        value={amount}
        onChangeText={(typed) => setAmount(wholeShillings(typed))}
        helperText={Number(amount) > 0 ? formatUgx(amount) : undefined}
      />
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

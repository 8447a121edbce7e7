/*
 * Tests which receipt documents may be saved, then drives the payment records and the PDF button
 * with prepared server answers. The second test reassigns entries of one answers object between
 * taps, so its steps build on each other and must stay in order. What reaches the phone is judged
 * by the calls made to the mocked share and saveFile.
 */
import { saveFile, share } from '@marevo/device';
import { answers as phone } from '@marevo/device/testing';
import { screen } from '@testing-library/react-native';
import { isReceiptDocument } from '../../records/payments/receiptDocument';
import { openPart, press, refusal } from '../../testing/openScreen';
import { ConfirmedPaymentRecords } from './ConfirmedPaymentRecords';
import { PaymentPdfButton } from './PaymentPdfButton';

/**
 * A document that passes, with 16 characters of base64. The cases below replace one field of it,
 * so a refusal can only come from that field.
 */
const PDF = { filename: 'marevo-order-1.pdf', base64: 'JVBERi0xLjQKJSVF' };
const AT = 'GET /consumer/orders/order-1/payment/receipts';

// Most refused texts keep a length divisible by four, so that length can't be what fails them: the
// one with a line break still has 16 characters. The cut text has 17. The last two sizes,
// 12,000,000 and 12,000,004, are both divisible by four and differ only in which side of the limit
// they are on.
it.each<[string, object, boolean]>([
  ['a PDF file', {}, true],
  ['a name with a capital', { filename: 'Receipt.pdf' }, false],
  ['a name that leads elsewhere', { filename: '../receipt.pdf' }, false],
  ['two endings', { filename: 'receipt.apk.pdf' }, false],
  ['no name', { filename: '.pdf' }, false],
  ['a name of 81 letters', { filename: `${'a'.repeat(81)}.pdf` }, false],
  ['a name with a line break', { filename: 'receipt.pdf\n' }, false],
  ['a text that is too short', { base64: 'JVBERi0xLjQ=' }, false],
  ['a text that was cut', { base64: `${PDF.base64}J` }, false],
  ['a line break in the text', { base64: 'JVBERi0xLjQK\nJSV' }, false],
  ['an end in the middle', { base64: 'JVBERi0xLj==JSVF' }, false],
  ['another kind of file', { base64: 'UEsDBBQAAAAIAAAA' }, false],
  ['the longest file', { base64: 'JVBERi0x'.padEnd(12_000_000, 'A') }, true],
  ['a file that is too long', { base64: 'JVBERi0x'.padEnd(12_000_004, 'A') }, false],
  ['no text', { base64: 16 }, false],
])('decides whether %s may be saved', (_, change, may) => {
  expect(isReceiptDocument({ ...PDF, ...change })).toBe(may);
});

it('lists, shares and saves the confirmed payments of an order', async () => {
  const receipt = {
    reference: 'r1',
    currency: 'UGX',
    amount: '95000.00',
    date: '2026-07-01T09:00:00Z',
    text: 'Receipt r1',
  };
  // The list fails at first, while the PDF of r1 can be had from the start. The object is kept in
  // a variable because later steps change what the same address answers.
  const answers: Record<string, unknown> = { [AT]: refusal(503, 'Later'), [`${AT}/r1/pdf`]: PDF };
  await openPart(<ConfirmedPaymentRecords orderId="order-1" />, answers);
  await press('Get payment record');
  expect(screen.getByText('Could not load the payment record. Try again.')).toBeVisible();

  // Two currencies and two forms of amount: 95000.00 loses its empty decimals and gains a
  // separator, while 12.5 keeps its decimal.
  answers[AT] = {
    receipts: [receipt, { ...receipt, reference: 'r2', currency: 'KES', amount: '12.5', text: 'Receipt r2' }],
  };
  await press('Get payment record');
  expect(screen.getByText('UGX 95,000 · Paid')).toBeVisible();
  expect(screen.getByText('KES 12.5 · Paid')).toBeVisible();
  await press('Hide payment records');
  // Leaves r1 as the only record, the one whose text is expected below and whose PDF has an
  // answer.
  answers[AT] = { receipts: [receipt] };
  await press('Get payment record');
  await press('Share payment record');
  expect(share.text).toHaveBeenCalledWith({ message: 'Receipt r1' });
  await press('Download PDF receipt');
  expect(saveFile).toHaveBeenCalledWith(
    expect.objectContaining({ name: PDF.filename, base64: PDF.base64, mimeType: 'application/pdf' }),
  );
  expect(screen.getByText('PDF saved to your selected folder.')).toBeVisible();

  await press('Hide payment records');
  // An empty list is a successful answer and gets its own sentence, not the error text.
  answers[AT] = { receipts: [] };
  await press('Get payment record');
  expect(screen.getByText('No confirmed payment record is available.')).toBeVisible();
});

it('asks for no folder when the document is none, and says nothing when the user picks none', async () => {
  // The capital letter makes this name one that the table above refuses, so loading succeeds but
  // nothing may be saved.
  const load = jest.fn(async () => ({ ...PDF, filename: 'Receipt.pdf' }));
  await openPart(<PaymentPdfButton load={load} label="Download commercial invoice" />, {});
  await press('Download commercial invoice');
  expect(saveFile).not.toHaveBeenCalled();
  expect(screen.getByText('Could not save the PDF. Try again.')).toBeVisible();

  load.mockResolvedValue(PDF);
  phone.folderPicked = false;
  await press('Download commercial invoice');
  // Still one call in total: the refused document added none, and this one got as far as asking
  // for a folder.
  expect(saveFile).toHaveBeenCalledTimes(1);
  // The pattern matches both the success and the failure text, so the earlier error has to be gone
  // as well. The button's label doesn't contain the word.
  expect(screen.queryByText(/PDF/)).toBeNull();
});

import { type CampaignDiscount, campaignDiscount, type Price } from './campaignDiscount';
import { formatDate, formatDateTime, formatDeadline, formatTime } from './formatDate';
import { decimalText, formatMoneyText, formatNumber, formatUgx } from './formatUgx';
import { withNumber } from './withNumber';

it.each([
  [1500, 'UGX 1,500'],
  ['2500.50', 'UGX 2,500.5'],
  [1234.567, 'UGX 1,234.57'],
  [999999.995, 'UGX 1,000,000'],
  [-300, 'UGX -300'],
  [-0, 'UGX 0'],
  [-0.004, 'UGX 0'],
  ['1e3', 'UGX 1,000'],
  [' ', 'UGX 0'],
  ['1,000', '1,000'],
  [Number.NaN, 'NaN'],
  [null as never, '-'],
])('writes the amount %p as %p', (amount, text) => expect(formatUgx(amount)).toBe(text));

it.each([
  ['150000', 'UGX 150,000'],
  ['150000.00', 'UGX 150,000'],
  ['250000.50', 'UGX 250,000.50'],
  ['-500', 'UGX -500'],
  [2500 as never, 'UGX 2,500'],
  [null as never, '-'],
  ['1234567890123456789.01', 'UGX 1,234,567,890,123,456,789.01'],
])('keeps the decimals of %s: %s', (amount, text) => expect(formatMoneyText(amount)).toBe(text));

it.each([
  ['Sarah', '0701 234 567', 'Sarah (0701 234 567)'],
  ['محمد علي', '0701 234 567', 'محمد علي\u200e (0701 234 567)'],
  ['محمد علي', '', 'محمد علي'],
])('keeps a number in its order behind the name %s', (name, number, text) =>
  expect(withNumber(name, number)).toBe(text),
);

it('writes numbers as the locale does', () => {
  const samples = [0.005, 0.0049, 1.005, 2.675, 1e-7, 1e21, 1e15 + 0.125, 5e-324, Number.MAX_VALUE, 1 / 0];
  for (let i = 0; i < 3000; i++) {
    samples.push(Math.random() * 10 ** (i % 24), Math.round(Math.random() * 1e6) / 1000);
  }
  for (const places of [2, 3]) {
    const locale = new Intl.NumberFormat('en-UG', { maximumFractionDigits: places });
    const values = samples.flatMap((sample) => [sample, -sample]);
    // The one difference: the locale writes "-0" for a discount of nothing.
    const texts = values.map((value) => locale.format(value).replace(/^-0$/, '0'));
    expect(values.map((value) => decimalText(value, places))).toEqual(texts);
  }
  expect([formatNumber(12.5), formatNumber('dozen')]).toEqual(['12.5', 'dozen']);
});

it('writes dates as the locale does, by the clock of Kampala wherever the phone comes from', () => {
  const timeZone = 'Africa/Kampala';
  const abroad = jest.spyOn(Date.prototype, 'getTimezoneOffset').mockReturnValue(0);
  const day = { year: 'numeric', month: 'short', day: 'numeric' } as const;
  const time = { hour: '2-digit', minute: '2-digit' } as const;
  const forms = [
    [formatDate, new Intl.DateTimeFormat('en-UG', { ...day, timeZone })],
    [formatTime, new Intl.DateTimeFormat('en-UG', { ...time, timeZone })],
    [formatDateTime, new Intl.DateTimeFormat('en-UG', { ...day, ...time, timeZone })],
  ] as const;
  for (let i = 0; i < 2000; i++) {
    const moment = new Date(Date.UTC(1950 + Math.random() * 150, i % 12, 1 + (i % 31), i % 24, i % 60));
    const texts = forms.map(([format]) => format(moment.toISOString()));
    expect(texts).toEqual(forms.map(([, locale]) => locale.format(moment)));
  }
  abroad.mockRestore();
});

it('tells missing dates from the first moment of 1970', () => {
  for (const format of [formatDate, formatTime, formatDateTime]) {
    expect([null, undefined, '', 'soon', Number.NaN].map((date) => format(date))).toEqual(Array(5).fill('—'));
  }
  expect(formatDateTime(0)).toBe('1 Jan 1970, 03:00');
});

it.each<[Price, Price, Partial<CampaignDiscount>]>([
  ['10,000', '7,500', { kind: 'DISCOUNT', reference: 10000, price: 7500, savings: 2500, percent: 25 }],
  ['100', '66.67', { kind: 'DISCOUNT', savings: 33.33, percent: 33 }],
  [1999.99, 1000, { kind: 'DISCOUNT', savings: 999.99, percent: 49 }],
  [' 2,500.5 ', 2000, { kind: 'DISCOUNT', savings: 500.5, percent: 20 }],
  ['1000', '999.99', { kind: 'DISCOUNT', savings: 0.01, percent: 0 }],
  ['90071992547409.91', '1', { kind: 'DISCOUNT', percent: 99 }],
  ['90071992547409.92', '1', { kind: 'INVALID' }],
  ['500', '500', { kind: 'NOT_A_DISCOUNT', reference: 500, price: 500 }],
  [null, 500, { kind: 'NO_REFERENCE' }],
  [Number.NaN, 500, { kind: 'NO_REFERENCE' }],
  ['500', null, { kind: 'INVALID' }],
  ['500', '0.001', { kind: 'INVALID' }],
  ['0', '0', { kind: 'INVALID' }],
])('compares the reference %p with the price %p', (reference, price, result) => {
  expect(campaignDiscount(reference, price)).toMatchObject(result);
});

it('reads no price from other texts', () => {
  for (const text of ['12.345', '-5', '.5', '5.', '1 000', '1e3']) {
    expect(campaignDiscount(text, 1)).toEqual({ kind: 'INVALID' });
  }
});

it.each([
  ['2027-01-07T10:21:00Z', '7 Jan 2027, 13:21'],
  ['2027-01-07T21:00:00Z', '7 Jan 2027'],
  ['2027-01-07T20:59:59.999Z', '7 Jan 2027'],
  ['2027-01-07', '7 Jan 2027'],
  [undefined, '—'],
])('names the last day of what ends at %s, and its hour where that counts: %s', (end, text) =>
  expect(formatDeadline(end)).toBe(text),
);

import { holds } from './holds';

interface Unit {
  name: string | null;
  price: string | number;
  phone: string;
}

it.each([
  ['as it was sent', { name: 'Store', price: '5000', phone: '0772000111' }, true],
  ['tidied by the server', { name: ' Store ', price: '5000.00', phone: '0772000111' }, true],
  ['without a field that was not sent', { price: 5000 }, true],
  ['with another amount', { name: 'Store', price: '5001', phone: '0772000111' }, false],
  ['with another phone number', { name: 'Store', price: '5000', phone: '772000111' }, false],
])(
  'tells whether an entry shows what was sent: %s',
  (_, sent: { name?: string; price?: unknown; phone?: string }, is) => {
    const unit: Unit = { name: 'Store', price: 5000, phone: '0772000111' };
    expect(holds(unit, sent, { name: (one) => one.name, price: (one) => one.price, phone: (one) => one.phone })).toBe(
      is,
    );
  },
);

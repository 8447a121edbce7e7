import { holds } from './holds';

interface Unit {
  name: string | null;
  price: string | number;
  phone: string;
  until: string;
  photos?: string[] | null;
  tiers: { from: number; price: string; note: string | null }[];
}

it.each([
  ['as it was sent', { name: 'Store', price: '5000', phone: '0772000111' }, true],
  ['tidied by the server', { name: ' Store ', price: '5000.00', phone: '0772000111' }, true],
  ['without a field that was not sent', { price: 5000 }, true],
  [
    'with a tidied list',
    {
      tiers: [
        { price: '4000.0', from: 20 },
        { price: '4500', from: 10 },
      ],
    },
    true,
  ],
  ['without an empty list', { photos: [] }, true],
  ['with the same moment', { until: '2026-09-12T10:00:00.000Z' }, true],
  ['with another moment', { until: '2026-09-12T10:00:01Z' }, false],
  ['with another list', { tiers: [{ price: '4000.0', from: 20 }] }, false],
  ['with another amount', { name: 'Store', price: '5001', phone: '0772000111' }, false],
  ['with another phone number', { name: 'Store', price: '5000', phone: '772000111' }, false],
])('tells whether an entry shows what was sent: %s', (_, sent: Partial<Record<keyof Unit, unknown>>, is) => {
  const tiers = [
    { from: 10, price: '4500.00', note: null },
    { from: 20, price: '4000.00', note: null },
  ];
  const unit: Unit = { name: 'Store', price: 5000, phone: '0772000111', until: '2026-09-12T10:00:00+00:00', tiers };
  const shown = {
    name: (one: Unit) => one.name,
    price: (one: Unit) => one.price,
    phone: (one: Unit) => one.phone,
    until: (one: Unit) => one.until,
    photos: (one: Unit) => one.photos,
    tiers: (one: Unit) => one.tiers,
  };
  expect(holds(unit, sent, shown)).toBe(is);
});

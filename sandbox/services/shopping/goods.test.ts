import { World } from '../../server/World';
import { goodsOffer } from './discoveryOffers';
import { findSales } from './goods';
import { readSearch } from './readSearch';

const world = new World('test');

test.each([
  ['child fever', 'HEALTH', 'Paracetamol syrup for children, 60 ml'],
  ['ibuprofen for adults', 'HEALTH', 'Ibuprofen 400 mg for adults, 100 tablets'],
  ['toyota brake pads', 'MOTORS', 'Front brake pads for saloon cars'],
  ['I need 5 plates', 'SHOP', 'Plates, 6 pieces'],
  ['sugar prices', 'SHOP', 'Sugar 1 kg'],
  ['cement fort portal', 'BUILD', 'Cement 50 kg'],
  ['rice gulu', 'SHOP', 'Brown Rice 1 kg'],
  ['in fort portal', 'SHOP', undefined],
  ['suger', 'SHOP', 'Sugar 1 kg'],
  ['pineaple', 'FARM', 'Ripe pineapples'],
  ['doorlock', 'BUILD', 'Door lock with handles'],
  ['jerry can', 'SHOP', 'Jerrycan 20 litres'],
  ['skirt', 'SHOP', undefined],
  ['steak', 'SHOP', undefined],
  ['steel bars', 'BUILD', undefined],
])('"%s" in %s: %s', (q, vertical, first) => {
  expect(findSales(world, { q: readSearch(q).words, vertical })[0]?.product.name).toBe(first);
});

test.each([
  ['roofing sheet', 'Roofing sheet, 28 gauge', true],
  ['birthday cake', 'Birthday cake', true],
  ['steam iron', 'Steam iron', false],
  // Its name holds its size.
  ['kirabo 32 gb', 'Kirabo 32 GB black', false],
])('whether a card says "From": %s', (q, title, fromPrice) => {
  const cards = findSales(world, { q }).map((sale) => goodsOffer(world, sale));
  expect(cards[0]).toMatchObject({ title, fromPrice });
});

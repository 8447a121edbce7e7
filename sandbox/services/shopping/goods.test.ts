/*
 * Runs searches against the sample goods and checks the first hit, the matching of half words in
 * other texts, and whether a card says "From". All tests search one shared world and change
 * nothing in it themselves, so their order doesn't matter.
 */
import { World } from '../../server/World';
import { goodsOffer } from './discoveryOffers';
import { findSales, holdsWords } from './goods';
import { readSearch } from './readSearch';

const world = new World('test');

// Undefined means that nothing may be found. With "in fort portal" no goods are named: searching
// without the town would then match everything, so searchesFor keeps the town in. In "cement fort
// portal" the town instead adds 100 to the rank of sales elsewhere. Distance from the thing named
// counts 10 a step and the kind of match only 0 to 5, so a cabbage at distance 0 or 1 ranks before
// seed at distance 2, whichever words matched.
test.each([
  ['child fever', 'HEALTH', 'Paracetamol syrup for children, 60 ml'],
  ['running stomach', 'HEALTH', 'Rehydration salts, 5 sachets'],
  ['ibuprofen for adults', 'HEALTH', 'Ibuprofen 400 mg for adults, 100 tablets'],
  ['toyota brake pads', 'MOTORS', 'Front brake pads for saloon cars'],
  ['I need 5 plates', 'SHOP', 'Plates, 6 pieces'],
  ['bricks 2,000', 'BUILD', 'Clay brick'],
  ['mtn airtime 5,000', 'SHOP', 'Airtime, UGX 10,000'],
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
  ['how much is sugar', 'SHOP', 'Sugar 1 kg'],
  ['I want to buy cheap rice', 'SHOP', 'Super Rice 5 kg'],
  ['cheap phone in Jinja', 'SHOP', 'Phone with radio and torch'],
  ['mineral water', 'SHOP', 'Water 1.5 litres'],
  ['sweets', 'SHOP', 'Biscuits, 12 packets'],
  ['drugs for malaria', 'HEALTH', 'Malaria tablets, 24 pieces'],
  ['bandage', 'HEALTH', 'Plasters, 20 pieces'],
  ['headlamp', 'MOTORS', 'Headlight for saloon cars'],
  ['big saucepan', 'SHOP', 'Saucepan with lid'],
  ['flat iron', 'SHOP', 'Steam iron'],
  ['flat', 'SHOP', undefined],
  ['cap', 'HEALTH', undefined],
  ['baby bottle', 'HEALTH', undefined],
  ['2 bottles of cough syrup', 'HEALTH', 'Cough syrup 100 ml'],
  ['bath soap', 'SHOP', 'Bathing soap 175 g'],
  ['knapsack spray', 'FARM', 'Knapsack sprayer 16 litres'],
  ['calves', 'SHOP', undefined],
  ['cloves', 'MOTORS', undefined],
  ['planter', 'BUILD', undefined],
  ['hamer', 'BUILD', 'Claw hammer'],
  // What belongs to it comes later.
  ['cabbage', 'FARM', 'Cabbage'],
  ['pig', 'FARM', 'Piglet, eight weeks'],
  ['goat meat', 'FARM', 'Goat meat 1 kg'],
])('"%s" in %s: %s', (q, vertical, first) => {
  expect(findSales(world, { q: readSearch(q).words, vertical })[0]?.product.name).toBe(first);
});

test('half a word finds texts about no goods, also where it is a word of the goods', () => {
  expect(holdsWords('I was charged twice. Do I get it back?', 'charge back')).toBe(true);
  // "hard" does begin "Hardware", but every word of the search has to be found, and nothing here
  // begins with "phones".
  expect(holdsWords('Bukoto Hardware', 'hard phones')).toBe(false);
});

// A card says "From" if the same shop has a dearer product of the same name, or if a choice that
// must be made can raise the price.
test.each([
  ['roofing sheet', 'Roofing sheet, 28 gauge', true],
  ['birthday cake', 'Birthday cake', true],
  ['steam iron', 'Steam iron', false],
  // Its name holds its size.
  ['kirabo 32 gb', 'Kirabo 32 GB black', false],
])('whether a card says "From": %s', (q, title, fromPrice) => {
  // Without a vertical the search covers all marketplaces. Sizes of one model are already reduced
  // to one sale here, so the flag has to come from the world's products, not from these results.
  const cards = findSales(world, { q }).map((sale) => goodsOffer(world, sale));
  expect(cards[0]).toMatchObject({ title, fromPrice });
});

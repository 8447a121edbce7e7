import { links } from '@marevo/device';
import { resetDevice } from '@marevo/device/testing';
import { URL as PhoneURL } from 'whatwg-url-minimum';
import { cardBrandsOf, isCardBrand } from './cardBrand';
import { openCardCheckout } from './openCardCheckout';

beforeEach(resetDevice);

it('knows the card brands', () => {
  expect(['VISA', 'MASTERCARD', 'CARD', 'MTN', 'visa'].filter(isCardBrand)).toEqual(['VISA', 'MASTERCARD']);
  const brands = ['VISA', 'AMEX', 'VISA'].map((brand) => ({ brand }));
  expect(cardBrandsOf({ card_brands: brands })).toEqual(['VISA', 'VISA']);
  for (const answer of [undefined, null, {}, { card_brands: null }]) expect(cardBrandsOf(answer)).toEqual([]);
});

const BrowserURL = URL;

describe.each([
  ['a browser', BrowserURL],
  ['the phone', PhoneURL],
])('with the address parser of %s', (_, parser) => {
  beforeEach(() => {
    globalThis.URL = parser as typeof URL;
  });
  afterAll(() => {
    globalThis.URL = BrowserURL;
  });

  it.each([
    ['https://cards.marevo.test/pay?id=1#top', 'https://cards.marevo.test/pay?id=1#top'],
    ['HTTPS://A.b.CARDS.marevo.test:8443/pay me?id=1', 'https://a.b.cards.marevo.test:8443/pay%20me?id=1'],
  ])('opens %s', async (address, opened) => {
    expect(await openCardCheckout(address)).toBe(true);
    expect(links.open).toHaveBeenCalledWith(opened);
  });

  it.each([
    undefined,
    null,
    '',
    'pay',
    '/pay',
    'http://cards.marevo.test/',
    'javascript://cards.marevo.test/%0Aalert(1)',
    'https://agent@cards.marevo.test/',
    'https://:secret@cards.marevo.test/',
    'https://mycards.marevo.test/',
    'https://cards.marevo.test.example.com/',
    'https://example.com/.cards.marevo.test',
    'https://example.com\\.cards.marevo.test/',
    'https://example.com#.cards.marevo.test',
    'https://example.com／.cards.marevo.test/',
    'https://example.com%EF%BC%8F.cards.marevo.test/',
  ])('refuses %s', async (address) => {
    expect(await openCardCheckout(address)).toBe(false);
    expect(links.open).not.toHaveBeenCalled();
  });
});

it('says when the phone opens no page', async () => {
  jest.mocked(links.open).mockRejectedValueOnce(new Error('No browser'));
  expect(await openCardCheckout('https://cards.marevo.test/')).toBe(false);
});

import { links } from './links.web';

const LOCAL = 'http://127.0.0.1:4010';

it.each([
  [
    'https://pay.cards.marevo.test/1?a=b&c',
    `${LOCAL}/elsewhere?address=https%3A%2F%2Fpay.cards.marevo.test%2F1%3Fa%3Db%26c`,
  ],
  [`${LOCAL}/files/receipt.pdf`, `${LOCAL}/files/receipt.pdf`],
  ['https://example.com/a.test', 'https://example.com/a.test'],
])('opens %s', async (address, opened) => {
  const open = jest.fn().mockReturnValue({});
  Object.assign(globalThis, { window: { open, location: { href: 'http://localhost:8081/' } } });
  await links.open(address);
  expect(open).toHaveBeenCalledWith(opened, '_blank');
});

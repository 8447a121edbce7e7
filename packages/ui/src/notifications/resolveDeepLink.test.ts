import { resolveDeepLink } from './resolveDeepLink';

const screens = { ORDER: (id: string) => ({ screen: 'Order', params: { id } }), TRIP: () => null };
const orderScreen = { screen: 'Order', params: { id: '1' } };
const home = { kind: 'screen', screen: 'Home' };

it.each([
  [
    { type: 'ORDER', id: '1' },
    { kind: 'screen', ...orderScreen },
  ],
  [
    { type: 'ORDER', id: '1', mode: 'conversation' },
    { kind: 'conversation', type: 'ORDER', id: '1', fallback: orderScreen },
  ],
  [
    { type: 'REFUND', id: '1', mode: 'conversation' },
    { kind: 'conversation', type: 'REFUND', id: '1', fallback: { screen: 'Home' } },
  ],
  [{ type: 'TRIP', id: '1', mode: 'conversation' }, home],
  [{ type: 'ORDER', id: '' }, home],
  [{ type: 'toString', id: '1' }, home],
  [{}, home],
])('%j opens %j', (link, resolution) => {
  expect(resolveDeepLink(link, screens, ['ORDER', 'REFUND'], 'Home')).toStrictEqual(resolution);
});

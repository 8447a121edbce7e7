/*
 * Plays lists of moves through `moveRoute`, from START or an earlier state, and checks the state
 * that comes out. As the reducer is pure, no rendering is needed.
 */
import { moveRoute, type RouteMove, START } from './route';
import type { AgentRouteKey } from './routes';

const go = (to: AgentRouteKey): RouteMove => ({ type: 'go', to });
const back: RouteMove = { type: 'back' };

it.each<[string, RouteMove[], AgentRouteKey]>([
  ['the assistant leads back to where it was opened', [go('coverage'), go('ai'), back], 'coverage'],
  ['money leads home', [go('money'), back], 'home'],
  ['security leads to the account', [go('account'), go('security'), back], 'account'],
  ['and the account home', [go('account'), go('security'), back, back], 'home'],
])('%s', (_, moves, route) => {
  expect(moves.reduce(moveRoute, START).route).toBe(route);
});

it('counts how often an open screen is asked for again', () => {
  // From 'home', the first move opens the screen with a count of 0 and the next two raise it to 1
  // and 2. Leaving for 'home' sets it back to 0.
  const asked = [go('commerce'), go('commerce'), go('commerce')].reduce(moveRoute, START);
  expect(asked.askedAgain).toBe(2);
  expect([go('home'), go('commerce')].reduce(moveRoute, asked).askedAgain).toBe(0);
});

it('keeps a chat to open on the way back only', () => {
  const chat = moveRoute(START, { type: 'openChat', thread: 't1' });
  expect(chat).toMatchObject({ route: 'chat', chatToOpen: 't1' });
  expect(moveRoute(chat, back).chatToOpen).toBe('t1');
  // A 'go' move builds a state without `chatToOpen`, whereas 'back' copies the old state and
  // changes only the route.
  expect(moveRoute(chat, go('chat')).chatToOpen).toBeUndefined();
});

/*
 * Checks when othersAct lets others answer, and in which worlds. The first test calls it directly,
 * with a stopped clock and levers that note the world's time when they are pulled. The second goes
 * through a running sandbox over HTTP and compares the demo world with a newly opened one.
 */
import { agentApplication, agentApplicationsIn } from '../records/agentApplication';
import { itemReturn, itemReturnsIn } from '../records/itemReturn';
import type { OpenRoutes } from '../server/Family';
import { World } from '../server/World';
import { DEMO } from '../server/Worlds';
import { testSandbox } from '../testWorld';
import { othersAct } from './othersAct';

test('what was due in the night has happened at its own time, once; what a sample leaves waiting waits', () => {
  // The machine's clock stands still, so the world's time moves only by skip and the noted seconds
  // come out exact.
  const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.parse('2026-12-31T20:00:00Z'));
  const world = new World(DEMO);
  const done: string[] = [];
  const note = (what: string) => void done.push(`${world.timeIn(0).slice(11, 19)} ${what}`);
  const levers: OpenRoutes = {
    'POST /decide-application': ({ body }) => note(`approve ${body.account}`),
    'POST /advance-return': () => {
      const [one] = itemReturnsIn(world);
      // The first pull leaves a return that waits again in its new state, and the second one ends
      // the chain.
      if (one) one.state = one.state === 'IN_RETURN_TRANSPORT' ? 'RETURN_CANCELLED' : 'IN_RETURN_TRANSPORT';
      note('bring back');
    },
  };
  const ask = (accountId: string) =>
    agentApplicationsIn(world).push(agentApplication({ accountId, status: 'SUBMITTED' }));
  // This is there before the first othersAct call, so it counts as part of the sample and never
  // falls due.
  ask('sample');
  othersAct(world, levers);
  itemReturnsIn(world).push(itemReturn({ state: 'RECEIVED_AT_RETURN_POINT' }));
  // What is new counts as waiting since the call before it was seen: the return since 20:00:00, so
  // it is due at 20:00:10, and the application added after this skip since 20:00:04, so it is due
  // at 20:00:14.
  world.skip(4);
  othersAct(world, levers);
  ask('Ruth');
  world.skip(8 * 3600);
  othersAct(world, levers);
  // A second call at the same time must add nothing to the notes.
  othersAct(world, levers);
  // The return's second step is due at 20:00:20, ten seconds after its first one happened, and not
  // ten seconds after the late call that made it happen.
  expect(done).toEqual(['20:00:10 bring back', '20:00:14 approve Ruth', '20:00:20 bring back']);
  clock.mockRestore();
});

test('people act only in the world that others look at', async () => {
  const sandbox = await testSandbox();
  const { url } = await sandbox.open('demo');
  const { origin } = new URL(url);
  const call = async (path: string, { token = '', ...body }: Record<string, unknown> & { token?: string } = {}) => {
    const headers = { 'content-type': 'application/json', authorization: `Bearer ${token}` };
    return (await fetch(path, { method: 'POST', headers, body: JSON.stringify(body) })).json();
  };
  const statusAfter = async (world: string) => {
    const levers = `${origin}/sandbox/worlds/${world}`;
    const { token } = await call(`${levers}/sign-in`, { email: 'ruth.akello@example.com' });
    await call(`${origin}/worlds/${world}/agents/applications/COMMERCE/submit`, { token });
    // Ten seconds is the wait that othersAct uses where a subject sets none.
    await call(`${levers}/skip-time`, { seconds: 10 });
    const headers = { authorization: `Bearer ${token}` };
    return (await (await fetch(`${origin}/worlds/${world}/agents/me`, { headers })).json()).commerceStatus;
  };
  expect(await statusAfter(DEMO)).toBe('ACTIVE');
  expect(await statusAfter(url.split('/').at(-1) ?? '')).not.toBe('ACTIVE');
  await sandbox.close();
});

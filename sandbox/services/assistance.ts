import type { Account } from '../records/account';
import { type AssistanceContext, assistanceContext } from '../records/assistanceContext';
import { Refusal } from '../server/Refusal';
import { stateOf, type World } from '../server/World';

interface OpenContext {
  accountId: string;
  /** The tab of the agent's app that holds the context. A tab holds one at a time. */
  tab: string;
  context: AssistanceContext;
}

interface Assistance {
  /** How long a context lasts from its opening. */
  seconds: number;
  open: OpenContext[];
}

const assistanceIn = stateOf<Assistance>(() => ({ seconds: 30 * 60, open: [] }));

type Opening = Pick<OpenContext, 'tab'> & Partial<AssistanceContext>;

/** Opens a context for this tab, and ends the one that the tab held before. */
export function openAssistance(world: World, agent: Account, { tab, ...fields }: Opening): AssistanceContext {
  closeAssistance(world, agent, tab);
  const { seconds, open } = assistanceIn(world);
  const context = assistanceContext({ ...fields, expires_at: world.timeIn(seconds) });
  open.push({ accountId: agent.id, tab, context });
  return context;
}

export function closeAssistance(world: World, agent: Account, tab: string): void {
  const assistance = assistanceIn(world);
  assistance.open = assistance.open.filter((one) => one.accountId !== agent.id || one.tab !== tab);
}

/** The agent no longer acts for this customer, in no tab. */
export function endAccess(world: World, agent: Account, customerId: string): void {
  const assistance = assistanceIn(world);
  assistance.open = assistance.open.filter(
    ({ accountId, context }) => accountId !== agent.id || context.customer_id !== customerId,
  );
}

/** Ends the open contexts this many seconds from now, and later ones as many seconds after their opening. */
export function endAssistanceAfter(world: World, seconds: number): void {
  const assistance = assistanceIn(world);
  assistance.seconds = seconds;
  for (const { context } of assistance.open) context.expires_at = world.timeIn(seconds);
}

const isLive = (world: World, { context }: OpenContext) => Date.parse(context.expires_at) > world.now();

function liveContexts(world: World, accountId: string): AssistanceContext[] {
  return assistanceIn(world)
    .open.filter((one) => one.accountId === accountId && isLive(world, one))
    .map(({ context }) => context);
}

export const isAssisting = (world: World, accountId: string) => liveContexts(world, accountId).length > 0;

/** Whether any agent acts for this customer now. */
export const isServed = (world: World, customerId: string) =>
  assistanceIn(world).open.some((one) => one.context.customer_id === customerId && isLive(world, one));

/** The agent's own context of this id, or a refusal. */
export function liveAssistance(world: World, agent: Account, id: string): AssistanceContext {
  const found = liveContexts(world, agent.id).find((one) => one.id === id);
  if (!found) throw new Refusal(403, 'Your time with this customer has ended. Open the customer again.');
  return found;
}

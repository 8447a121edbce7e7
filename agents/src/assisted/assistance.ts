import { randomUuid } from '@marevo/device';
import type { AssistanceContext } from '@marevo/ui';
import { writesEnded } from '@marevo/ui/client';
import { harmless, withRecord } from '@marevo/ui/writes';
import { request } from '../session/request';

/** A place for one context on the server. */
interface Slot {
  id: string;
  /**
   * On a weak connection two calls may overtake each other: a late DELETE would end the context that was opened after
   * it. So each call of a slot waits for the one before.
   */
  latest: Promise<unknown>;
  /** Its DELETE is not answered yet, and may still arrive: what is opened next takes another slot and waits for nothing. */
  isEnding: boolean;
  /** The context that was opened last, also while its answer is on the way. */
  newest?: { id?: string; answer: Promise<AssistanceContext> };
}

/** The slot that each tab uses now. */
const slots = new Map<string, Slot>();

function take(tab: string, id: string): Slot {
  const slot: Slot = { id, latest: Promise.resolve(), isEnding: false };
  slots.set(tab, slot);
  return slot;
}

function send<Answer>(slot: Slot, method: string, body?: object): Promise<Answer> {
  const call = slot.latest.then(() => request<Answer>(`/agents/assistance/${slot.id}`, { method, body }));
  slot.latest = call.catch(() => undefined);
  return call;
}

/** Opens or renews the right to act for a customer. */
export function openAssistance(tab: string, customerReference: string): Promise<AssistanceContext> {
  const known = slots.get(tab) ?? take(tab, tab);
  const slot = known.isEnding ? take(tab, randomUuid()) : known;
  const answer = harmless(withRecord(send<AssistanceContext>(slot, 'PUT', { customerReference })));
  const opened: Slot['newest'] = { answer };
  slot.newest = opened;
  answer.then(
    ({ id }) => {
      opened.id = id;
    },
    () => {
      if (slot.newest === opened) slot.newest = undefined;
    },
  );
  return answer;
}

interface RefusedContext {
  tab: string;
  customerReference: string;
  /** The customer's context that the server refuses. */
  contextId: string;
}

/**
 * Returns a context in place of a refused one: the one that was opened since or is on its way, otherwise a new one.
 * Opening one ends the one before, on which a shop may run.
 */
export function replaceAssistance({ tab, customerReference, contextId }: RefusedContext): Promise<AssistanceContext> {
  const newest = slots.get(tab)?.newest;
  return newest && newest.id !== contextId ? newest.answer : openAssistance(tab, customerReference);
}

/**
 * Ends the right to act for a customer, once all that was sent under it is answered. A failure stays quiet: the server
 * ends the context by itself when its time is over.
 */
export async function endAssistance(tab: string): Promise<boolean> {
  const slot = slots.get(tab) ?? take(tab, tab);
  slot.isEnding = true;
  await writesEnded();
  return send(slot, 'DELETE').then(
    () => {
      slot.isEnding = false;
      return true;
    },
    () => false,
  );
}

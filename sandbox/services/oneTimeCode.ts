/*
 * Hands out six-digit codes and checks what somebody typed against them, with one open code for
 * each purpose in a world. sendCode puts a code both into the map that checkCode reads and into
 * the list of sent messages, and checkCode removes it once it was typed right. Both need the same
 * purpose string, or the code is not found.
 */
import { randomInt } from 'node:crypto';
import { Refusal } from '../server/Refusal';
import { stateOf, type World } from '../server/World';

const RESEND_SECONDS = 30;
const LIFE_SECONDS = 10 * 60;
const TRIES = 5;

export interface SentCode {
  at: string;
  channel: string;
  to: string;
  code: string;
}

/** Everything "sent" by mail or SMS, newest first. */
export const sentCodesIn = stateOf<SentCode[]>(() => []);

interface OpenCode {
  code: string;
  sentAt: number;
  lifeSeconds: number;
  wrong: number;
}

const openCodesIn = stateOf(() => new Map<string, OpenCode>());

const secondsSince = (world: World, time: number) => (world.now() - time) / 1000;

interface Sending {
  channel: string;
  to: string;
  lifeSeconds?: number;
}

/** Sends a fresh code, which counts only for this `purpose`. */
export function sendCode(world: World, purpose: string, { channel, to, lifeSeconds = LIFE_SECONDS }: Sending) {
  const open = openCodesIn(world);
  const last = open.get(purpose);
  // After 12.4 seconds 17.6 are left, which rounds up to 18; from 30 seconds on the result is 0 or
  // less and a new code may go out.
  const left = last ? Math.ceil(RESEND_SECONDS - secondsSince(world, last.sentAt)) : 0;
  if (left > 0) throw new Refusal(429, `Please wait ${left} seconds before you ask for a new code.`);

  const code = String(randomInt(100_000, 1_000_000));
  // This replaces the earlier code, which stops working at once, and the count of wrong tries
  // begins at 0 again.
  open.set(purpose, { code, sentAt: world.now(), lifeSeconds, wrong: 0 });
  sentCodesIn(world).unshift({ at: world.timeIn(0), channel, to, code });
  return { resendAfterSeconds: RESEND_SECONDS };
}

/** Uses up the code, or refuses. */
export function checkCode(world: World, purpose: string, typed: unknown): void {
  const open = openCodesIn(world);
  const sent = open.get(purpose);
  if (!sent || secondsSince(world, sent.sentAt) >= sent.lifeSeconds) {
    throw new Refusal(410, 'This code has expired. Ask for a new one.', { code: 'AUTH_FLOW_EXPIRED' });
  }
  // The fifth wrong try still gets the 400 below; after it even the right code is refused until a
  // new one is sent.
  if (sent.wrong >= TRIES) throw new Refusal(429, 'Too many wrong codes. Ask for a new one.');
  if (typed !== sent.code) {
    sent.wrong += 1;
    throw new Refusal(400, 'That code is not right. Check it and try again.');
  }
  open.delete(purpose);
}

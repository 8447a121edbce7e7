import { randomUUID } from 'node:crypto';
import { type Account, accountsIn } from '../records/account';
import type { AppKey } from '../records/appKey';
import { securityEvent } from '../records/securityEvent';
import { type Session, session, sessionsIn } from '../records/session';
import { record, text } from '../server/fields';
import { Refusal } from '../server/Refusal';
import type { World } from '../server/World';
import { flow } from './flow';
import { sendCode } from './oneTimeCode';

interface Device {
  deviceLabel: string | null;
  platform: string | null;
}

function deviceOf(value: unknown): Device {
  const { label, platform } = record(value);
  return { deviceLabel: text(label) || null, platform: text(platform) || null };
}

export function noteEvent(world: World, account: Account, type: string, { deviceLabel, platform }: Device): void {
  account.events.unshift(securityEvent({ type, at: world.timeIn(0), deviceLabel, platform }));
}

export function accountOf(world: World, id: string): Account {
  const found = accountsIn(world).find((one) => one.id === id);
  if (!found) throw new Refusal(404, 'This account no longer exists.');
  return found;
}

/** What a client keeps of a finished sign-in. */
export function sessionRecord({ token, actor, expiresAt }: Session) {
  return { token, actor, expiresAt };
}

/** Signs in as the app's own actor; a person whom the app does not know comes as the actor of another app. */
export function openSession(world: World, account: Account, { app, device }: { app: AppKey; device: unknown }) {
  const actor = account.actors.find(({ type }) => type === app) ?? account.actors[0];
  if (!actor) throw new Refusal(403, 'This account cannot be used in any app yet.');
  const from = deviceOf(device);
  const opened = session({
    ...from,
    token: randomUUID(),
    accountId: account.id,
    actor,
    lastActiveAt: world.timeIn(0),
    expiresAt: world.timeIn(30 * 24 * 60 * 60),
  });
  sessionsIn(world).push(opened);
  noteEvent(world, account, 'SIGNED_IN_GOOGLE', from);
  return sessionRecord(opened);
}

export const twoStepSignIns = flow<{ accountId: string; app: AppKey }>();

/** The session, or the request for a second step when the account has one. */
export function signIn(world: World, account: Account, options: { app: AppKey; device: unknown }) {
  if (!account.twoStep) return openSession(world, account, options);
  const challengeToken = twoStepSignIns.begin(world, { accountId: account.id, app: options.app });
  const way = { channel: 'EMAIL', to: account.email };
  const { resendAfterSeconds } = sendCode(world, challengeToken, way);
  return { twoStepRequired: true, challengeToken, channel: way.channel, destination: way.to, resendAfterSeconds };
}

/** Signs the account out on every device but this one, and counts them. */
export function signOutOthers(world: World, current: Session): number {
  const sessions = sessionsIn(world);
  const stay = sessions.filter((one) => one === current || one.accountId !== current.accountId);
  const signedOut = sessions.length - stay.length;
  sessions.splice(0, sessions.length, ...stay);
  return signedOut;
}

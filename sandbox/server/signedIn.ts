/*
 * Finds out who sent a call: the bearer token leads to a session of this world, and the session to
 * its account. If one of them is missing or the session has expired, the call is refused with 401.
 * An assistance header must also name a context that `liveAssistance` accepts for this account.
 */
import type { IncomingHttpHeaders } from 'node:http';
import type { FastifyRequest } from 'fastify';
import { accountsIn } from '../records/account';
import { type Session, sessionsIn } from '../records/session';
import { liveAssistance } from '../services/assistance';
import type { SignedIn } from './Family';
import { text } from './fields';
import { Refusal } from './Refusal';
import type { World } from './World';

export function sessionOf(world: World, { authorization }: IncomingHttpHeaders): Session | undefined {
  const token = /^Bearer (.+)$/.exec(authorization ?? '')?.[1];
  return sessionsIn(world).find((one) => one.token === token);
}

/** Who sent the call, or a refusal. */
export function signedIn(world: World, request: FastifyRequest): SignedIn {
  const session = sessionOf(world, request.headers);
  const account = accountsIn(world).find((one) => one.id === session?.accountId);
  // Expiry follows the world's clock, so skipping ahead can end a session; at the exact moment of
  // `expiresAt` it is already over.
  if (!session || !account || Date.parse(session.expiresAt) <= world.now()) {
    throw new Refusal(401, 'Sign in to continue.');
  }
  session.lastActiveAt = world.timeIn(0);
  const contextId = text(request.headers['x-marevo-assistance']);
  return { session, account, assistance: contextId ? liveAssistance(world, account, contextId) : undefined };
}

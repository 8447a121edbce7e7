import { serverNow } from '@marevo/ui';
import type { AssetAppointment, VisitMove } from '../../records/assets/AssetAppointment';
import { openToBuyers } from '../openToBuyers';
import { type MotorVisitGroup, visitStatus } from './visitWords';

const isProposed = (state: string) => state === 'REQUESTED' || state === 'RESCHEDULE_PROPOSED';

/** Whether a visit waits for an answer, or is agreed. */
export const isPlanned = ({ state }: AssetAppointment): boolean => isProposed(state) || state === 'CONFIRMED';

/** Whether this is a visit of the buyer, to the listing of this title, on which the two sides have not agreed yet. */
export const isAskedFor =
  (title: string | undefined) =>
  ({ role, state, listing }: AssetAppointment): boolean =>
    role === 'BUYER' && isProposed(state) && listing.title === title;

const isAhead = ({ starts_at }: AssetAppointment, now: number) => Date.parse(starts_at) > now;

/** Whether both sides still count on the time of a visit. */
export const isAgreed = (visit: AssetAppointment, now = serverNow()): boolean =>
  visit.state === 'CONFIRMED' && isAhead(visit, now);

/** What the viewer may do with a visit. The server decides; this is what the screens offer. */
export function visitActions(visit: AssetAppointment, now = serverNow()): VisitMove[] {
  const { state, role, requested_by, starts_at, listing } = visit;
  if ((role !== 'BUYER' && role !== 'SELLER') || Number.isNaN(Date.parse(starts_at))) return [];
  const isSeller = role === 'SELLER';
  const isLive = openToBuyers(listing.state);
  const moves: [VisitMove, boolean][] = [];
  if (isProposed(state)) {
    moves.push(['CONFIRMED', requested_by !== role && isLive && isAhead(visit, now)], ['DECLINED', isSeller]);
  }
  if (isPlanned(visit)) moves.push(['RESCHEDULE_PROPOSED', isLive], ['CANCELLED', true]);
  if (state === 'CONFIRMED') {
    const isOver = isSeller && !isAhead(visit, now);
    moves.push(['ATTENDED', isOver], ['NO_SHOW', isOver]);
  }
  if (state === 'ATTENDED') moves.push(['COMPLETED', isSeller]);
  return moves.flatMap(([move, isOpen]) => (isOpen ? [move] : []));
}

/** What the viewer may do with a visit to a vehicle. After it, the seller is first asked whether the buyer came. */
export function motorVisitActions(visit: AssetAppointment, now = serverNow()): VisitMove[] {
  const moves = visitActions(visit, now);
  const isRecord = (move: VisitMove) => move === 'ATTENDED' || move === 'NO_SHOW';
  return [...moves.filter(isRecord), ...moves.filter((move) => !isRecord(move))];
}

export function motorVisitGroup(visit: AssetAppointment, now = serverNow()): MotorVisitGroup {
  const { state, role, requested_by } = visit;
  const isWaiting = isAhead(visit, now);
  if (isProposed(state)) return isWaiting && requested_by === role ? 'UPCOMING' : 'NEEDS_ME';
  if (state === 'ATTENDED') return role === 'SELLER' ? 'NEEDS_ME' : 'UPCOMING';
  if (state === 'CONFIRMED') return isWaiting || role === 'BUYER' ? 'UPCOMING' : 'NEEDS_ME';
  return 'PAST';
}

/** Where a visit to a vehicle stands, as its viewer sees it. */
export function motorVisitStatus(visit: AssetAppointment, now = serverNow()): string {
  const { state, role, requested_by, starts_at } = visit;
  const hasPassed = Date.parse(starts_at) <= now;
  if (isProposed(state)) {
    if (hasPassed) return 'Time has passed — choose another time';
    return requested_by === role ? 'Waiting for the other person' : 'Please check this time';
  }
  if (state === 'CONFIRMED' && hasPassed) {
    return role === 'SELLER' ? 'Did the buyer come?' : 'Waiting for seller to record visit';
  }
  if (state === 'ATTENDED') return 'Seller says buyer came';
  if (state === 'COMPLETED') return 'Visit finished — not an inspection report';
  return visitStatus(state);
}

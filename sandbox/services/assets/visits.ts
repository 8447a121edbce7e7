/*
 * Moves visits to a listing through their states and shows them to the two people involved. A
 * request finds the visit and the person's side with findVisit, and moveVisit then applies a
 * change only if moves allows it for that side at that moment. What is allowed depends on the
 * visit's state, the clock and whether the listing is still open.
 */
import { type AssetVisit, assetVisitsIn } from '../../records/assetVisit';
import { text } from '../../server/fields';
import { Refusal } from '../../server/Refusal';
import type { World } from '../../server/World';
import { isOpen, listingOf } from './listings';
import { type Side, sideOf } from './sides';

const WAITING = ['REQUESTED', 'RESCHEDULE_PROPOSED'];

/** To which states this side may bring a visit now. */
function moves(world: World, visit: AssetVisit, side: Side): string[] {
  const canMeet = isOpen(listingOf(world, visit));
  const isAhead = Date.parse(visit.startsAt) > world.now();
  const isSeller = side === 'SELLER';
  // Only the side that did not propose the current time can confirm it, and only before it starts.
  // The seller declines, while either side may cancel. Attendance can be recorded from the start
  // time on. After that only ATTENDED leads further, to COMPLETED; the other states are final.
  const allowed: [state: string, isAllowed: boolean][] = WAITING.includes(visit.state)
    ? [
        ['CONFIRMED', visit.requestedBy !== side && canMeet && isAhead],
        ['DECLINED', isSeller],
        ['RESCHEDULE_PROPOSED', canMeet],
        ['CANCELLED', true],
      ]
    : visit.state === 'CONFIRMED'
      ? [
          ['RESCHEDULE_PROPOSED', canMeet],
          ['CANCELLED', true],
          ['ATTENDED', isSeller && !isAhead],
          ['NO_SHOW', isSeller && !isAhead],
        ]
      : [['COMPLETED', visit.state === 'ATTENDED' && isSeller]];
  return allowed.flatMap(([state, isAllowed]) => (isAllowed ? [state] : []));
}

/** A start that clients sent: an instant to come. */
export function visitStart(world: World, value: unknown): string {
  const start = Date.parse(text(value));
  // Unreadable text parses to NaN, for which every comparison is false. The negated form refuses
  // it, whereas start <= world.now() would let it through to toISOString, which throws a
  // RangeError.
  if (!(start > world.now())) throw new Refusal(400, 'Choose a day and time that are still to come.');
  return new Date(start).toISOString();
}

interface Move {
  state: unknown;
  starts_at?: unknown;
}

export function moveVisit(world: World, visit: AssetVisit, { side, ...move }: Move & { side: Side }): void {
  const state = text(move.state);
  if (!moves(world, visit, side).includes(state)) {
    throw new Refusal(409, 'This is no longer possible. Check the visit again.');
  }
  // The new start is checked before anything is written, so a refused time leaves the visit as it
  // was. Setting requestedBy hands the decision to the other side, even if the visit was confirmed
  // before.
  if (state === 'RESCHEDULE_PROPOSED') {
    Object.assign(visit, { startsAt: visitStart(world, move.starts_at), requestedBy: side });
  }
  Object.assign(visit, { state, version: visit.version + 1 });
}

export function visitsOf(world: World, personId: string, vertical: string | undefined) {
  return assetVisitsIn(world).flatMap((visit) => {
    const listing = listingOf(world, visit);
    const role = sideOf({ buyerId: visit.buyerId, listing }, personId);
    // Without a vertical nothing matches, and the list is empty.
    if (!role || listing.vertical !== vertical) return [];
    const { title, town, district, state } = listing;
    return [
      {
        appointment_id: visit.id,
        kind: visit.kind,
        state: visit.state,
        role,
        requested_by: visit.requestedBy,
        starts_at: visit.startsAt,
        version: visit.version,
        listing: { title, town, district, state },
        location_text: visit.locationText,
        instructions: visit.instructions,
        outcome_note: visit.outcomeNote,
      },
    ];
  });
}

/** A visit on which this person may decide, and their side. */
export function findVisit(world: World, personId: string, id: unknown): { visit: AssetVisit; side: Side } {
  const visit = assetVisitsIn(world).find((one) => one.id === id);
  const side = visit && sideOf({ buyerId: visit.buyerId, listing: listingOf(world, visit) }, personId);
  // An unknown visit and a stranger's request get the same answer.
  if (!side) throw new Refusal(404, 'This visit does not exist.');
  return { visit, side };
}

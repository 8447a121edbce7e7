import { SessionChangedError } from '@marevo/ui';
import { arrivedAnyway, CONFLICTS, isDefiniteRefusal } from '@marevo/ui/writes';
import type { QueryClient } from '@tanstack/react-query';
import { changeOwnListing, getOwnListing, type ListingChanges } from '../../api/calls/ownListings';
import type { PersonalListing } from '../../records/selling/PersonalListing';
import type { DirectPickup } from '../../records/selling/sellingChoices';
import { ownPlaceQuery, showListing } from '../form/sellingQueries';
import { changedNames, holdsChanges } from './listingDifference';
import { isEditable } from './listingStates';

interface Step {
  /** May return the listing, or anything else. */
  write: (listingId: string) => Promise<Partial<PersonalListing> | null>;
  isDone: (now: PersonalListing) => boolean;
  /** Whether a failed write may have arrived. After a clear refusal, only if an earlier try may have caused that. */
  mayHaveArrived?: (error: unknown) => boolean;
}

interface Sent {
  /** The listing on which the seller decided. */
  seen: PersonalListing;
  changes: ListingChanges;
  /** Called with the listing if somebody else has changed it. The seller is told what is new, and decides again. */
  onChangedMeanwhile: (now: PersonalListing) => void;
}

/**
 * Writes to one customer's listings, step by step. Each answer is put on screen. A step whose answer was lost counts as
 * done if the listing shows it, so that each may be repeated.
 */
export function listingWriter(queries: QueryClient, isWanted: () => boolean) {
  /** Before each call: the customer may have gone meanwhile. */
  const check = () => {
    if (!isWanted()) throw new SessionChangedError('Account changed. Open selling again.');
  };

  const keep = (listing: PersonalListing): PersonalListing => {
    check();
    showListing(queries, listing);
    return listing;
  };

  const read = async (listingId: string) => {
    check();
    return keep(await getOwnListing(listingId));
  };

  return {
    isWanted,
    check,
    keep,
    read,

    showOwnPlace(listingId: string, pickup: DirectPickup): void {
      check();
      queries.setQueryData(ownPlaceQuery(listingId).queryKey, pickup);
    },

    async step(
      listing: PersonalListing,
      { write, isDone, mayHaveArrived = (error) => !isDefiniteRefusal(error, CONFLICTS) }: Step,
    ): Promise<PersonalListing> {
      check();
      const id = String(listing.listing_id);
      const find = async () => {
        const now = await read(id);
        return isDone(now) && now;
      };
      const answer = await write(id).catch((error) => arrivedAnyway(error, find, mayHaveArrived));
      if (String(answer?.listing_id) === id) return keep(answer as PersonalListing);
      // Done is done, also when the listing can't be read afterwards.
      return read(id).catch(() => listing);
    },

    async change({ seen, changes, onChangedMeanwhile }: Sent): Promise<PersonalListing> {
      const id = String(seen.listing_id);
      const send = async ({ version }: PersonalListing) => {
        check();
        if (typeof version !== 'number') throw new Error('Reload your item before saving changes.');
        return keep(await changeOwnListing(id, { ...changes, expectedVersion: version }));
      };
      try {
        return await send(seen);
      } catch (error) {
        if (isDefiniteRefusal(error, CONFLICTS)) throw error;
        const now = await read(id).catch(() => undefined);
        if (now && (holdsChanges(now, changes) || !isEditable(now))) return now;
        if (!now || now.version === seen.version) throw error;
        const names = changedNames(seen, now);
        // Only the photos or the state have changed: nothing that the seller has to decide on again.
        if (names.length === 0) return send(now);
        onChangedMeanwhile(now);
        throw new Error(`Changed meanwhile: ${names.join(', ')}. Check and save again.`);
      }
    },
  };
}

export type ListingWriter = ReturnType<typeof listingWriter>;

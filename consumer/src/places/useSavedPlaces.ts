import { errorMessage, serverNow } from '@marevo/ui';
import { readNow, showNow } from '@marevo/ui/client';
import { arrivedAnyway, isConflict, isDefiniteRefusal, isOutcomeUnclear } from '@marevo/ui/writes';
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useEffect, useEffectEvent } from 'react';
import {
  deleteSavedLocation,
  getDeliveryLocation,
  getSavedLocations,
  type SavedLocation,
  setDeliveryLocation,
  updateSavedLocation,
} from '../api/calls/savedLocations';
import { captureSessionGuard } from '../api/clientSession';
import { refreshLocationDiscovery } from '../search/towns/refreshLocationDiscovery';
import { useOptionalAuth } from '../session/ConsumerAuthContext';
import { addPlace } from './addPlace';
import { keepLastDeliveryChoice } from './lastDeliveryChoice';
import { usePlaceWork } from './PlaceWork';
import { isSavedAs, placeBody } from './placeForm';
import { deliveryLocationQuery, savedLocationsQuery } from './placeQueries';

/** Told if the session ended before the answer: why something failed belongs to that session. */
const LEFT_TOO_EARLY = 'You left before this was confirmed. Check your places.';

/** What the user does with saved places. One write runs at a time, and what follows from it is part of it. */
export function useSavedPlaces() {
  const queries = useQueryClient();
  const customerId = useOptionalAuth()?.session?.customerId;
  // The list is read here, too, so that it is still known after a long time in the form.
  const { data: places } = useQuery(savedLocationsQuery);
  const { work, running, ...view } = usePlaceWork();
  const { form, reason } = view;
  // After a lost answer, or if the user left too early, the next list of places tells whether the form was saved. An
  // older list doesn't count: a user who takes back a refused change has the form as the place was before.
  const closeIfSaved = useEffectEvent(() => {
    const saved = form && places?.find((place) => isSavedAs(place, form));
    if (saved) work.close(saved.saved_location_id);
  });
  const isUnsaved = !running && reason !== '';
  // biome-ignore lint/correctness/useExhaustiveDependencies: each new list is asked
  useEffect(() => {
    if (isUnsaved) closeIfSaved();
  }, [isUnsaved, places]);

  const act = (name: string, action: () => Promise<void>) =>
    void work.run(name, async () => {
      const isSameSession = captureSessionGuard();
      try {
        await action();
      } catch (failure) {
        const told = errorMessage(failure, 'Something went wrong. Please try again.');
        work.fail(isSameSession() ? told : LEFT_TOO_EARLY);
      }
    });

  /** If a read fails, the page says so in place of its answer: the write is done all the same. */
  const readAgain = async () => {
    void refreshLocationDiscovery(queries);
    await Promise.allSettled([
      queries.invalidateQueries({ queryKey: savedLocationsQuery.queryKey }),
      queries.resetQueries({ queryKey: deliveryLocationQuery.queryKey }),
    ]);
  };

  const save = () =>
    act('save', async () => {
      const body = form && placeBody(form);
      if (!body) throw new Error();
      const { place } = form;
      const change = async ({ saved_location_id: id, version }: SavedLocation) => {
        const isSaved = async () =>
          (await getSavedLocations()).some(
            (one) => one.saved_location_id === id && one.version !== version && isSavedAs(one, form),
          );
        const send = updateSavedLocation(id, { ...body, expectedVersion: version });
        await send.catch((failure) => arrivedAnyway(failure, isSaved, isOutcomeUnclear));
        return id;
      };
      let savedId: string;
      try {
        savedId = await (place ? change(place) : addPlace(form, places));
      } catch (failure) {
        if (place && isConflict(failure)) {
          const current = await readNow(queries, savedLocationsQuery).catch(() => []);
          const latest = current.find(({ saved_location_id }) => saved_location_id === place.saved_location_id);
          if (latest) work.change({ type: 'readAgain', place: latest });
        }
        throw failure;
      }
      work.close(savedId);
      await readAgain();
    });

  const select = (id: string) => {
    const find = async () => {
      const now = await getDeliveryLocation();
      return now.active?.saved_location_id === id && now;
    };
    return setDeliveryLocation(id).catch((failure) => arrivedAnyway(failure, find, isOutcomeUnclear));
  };

  const deliverTo = (id: string) =>
    act(`deliver ${id}`, async () => {
      const chosenAt = serverNow();
      const before = queries.getQueryData(deliveryLocationQuery.queryKey)?.active?.saved_location_id;
      const chosen = await select(id);
      work.noteSelected(id, before);
      // A customer who chooses a place wants the next order at its door, even if they collected the last one. This is
      // kept before the new place is shown, which is when an open checkout looks for it. What was tapped there since
      // counts more.
      if (customerId) await keepLastDeliveryChoice(customerId, { mode: 'DOOR', chosenAt });
      work.forgetProblem();
      await showNow(queries, deliveryLocationQuery, chosen);
      void refreshLocationDiscovery(queries);
    });

  const remove = (id: string, onRemoved: () => void) =>
    act(`remove ${id}`, async () => {
      const isGone = async () => (await getSavedLocations()).every(({ saved_location_id }) => saved_location_id !== id);
      await deleteSavedLocation(id).catch((failure) => arrivedAnyway(failure, isGone, isOutcomeUnclear));
      const before = work.noteRemoved(id);
      try {
        if (!before) return;
        // A place that the customer has selected since stays. A refusal means: none is selected, as in the checkout.
        const now = await getDeliveryLocation().catch((failure) => {
          if (!isDefiniteRefusal(failure)) throw failure;
        });
        if (!now?.active) await select(before);
      } catch {
        throw new Error('Choose again where you want your order.');
      } finally {
        onRemoved();
        await readAgain();
      }
    });

  return { ...view, places, work, running, busy: running !== undefined, save, deliverTo, remove };
}

export type SavedPlaces = ReturnType<typeof useSavedPlaces>;

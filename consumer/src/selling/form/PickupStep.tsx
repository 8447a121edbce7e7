/*
 * Lets the seller choose where to hand the item in, then shows the review of the listing. A point
 * can come from the phone's position, from the usual points or from the full list, and each way
 * records how it was chosen. The three sources are merged so that the chosen id can be turned into
 * a name and address. The private place and the review appear once a point is chosen.
 */
import { Button, Card, failureOf, LoadError, LoadingSkeleton, Section, Select, Stack, ThemedText } from '@marevo/ui';
import { useQuery } from '@tanstack/react-query';
import { getNearestPickupPoint } from '../../api/calls/ownListings';
import { locationProvider } from '../../places/locationProvider';
import { joined } from '../../texts/joined';
import { Choices } from './Choices';
import { OwnPlace } from './OwnPlace';
import { chosenPoint, pickupPointList } from './pickupPoints';
import { ReviewCard } from './ReviewCard';
import { ShowMore } from './ShowMore';
import { allPointsQuery, usualPointsQuery } from './sellingQueries';
import type { ListingFormView } from './useListingForm';

export function PickupStep({ view }: { view: ListingFormView }) {
  const { isPart, values, form, listing, assisted, canAct, work } = view;
  const usual = useQuery(usualPointsQuery);
  // The full list is not requested until the seller opens the other points.
  const all = useQuery({ ...allPointsQuery, enabled: form.shown.otherPoints === true });
  // Includes the nearest point from the form, so a point found by position can be named even if
  // neither list holds it.
  const points = pickupPointList([form.nearest], usual.data?.options, all.data?.options);
  // Just usual points that are explicitly operational become cards; one whose state is missing is
  // left out. The merged list above is not filtered this way.
  const open = pickupPointList(usual.data?.options).filter(({ operational }) => operational === true);
  // The origin of the listing is passed along as a further source for the chosen point. Without a
  // station id there is no lookup, and so no review below.
  const chosen = values.stationId ? chosenPoint(values.stationId, points, listing?.origin) : undefined;
  const findNearest = useNearestPoint(view);
  // Cards report SAVED and the searchable list MANUAL; the position search writes GPS on its own,
  // without passing through here.
  const choose = (originStationId: string, originSelectedBy: 'SAVED' | 'MANUAL') => {
    // Removes the message that no point was found nearby.
    work.forgetOutcome();
    view.change({ originStationId, originSelectedBy });
  };
  // A failure of one query does not hide the step: its error is shown above, and the other ways to
  // choose remain. OwnPlace is left out when assisted is set, but the review is not.
  return (
    <Section title={isPart ? '5. Where will you take the part?' : '4. Choose a pickup point'}>
      {[usual, all].map(
        (query, place) =>
          query.isError && (
            <LoadError
              // biome-ignore lint/suspicious/noArrayIndexKey: always these two
              key={place}
              compact
              {...failureOf(query)}
            />
          ),
      )}
      {chosen && (
        <Card>
          <ThemedText variant="subheading">{chosen.name}</ThemedText>
          {chosen.address && <ThemedText tone="muted">{chosen.address}</ThemedText>}
        </Card>
      )}
      <Button icon="location" disabled={!canAct} loading={work.running === 'nearest'} onPress={findNearest}>
        Find a pickup point near me
      </Button>
      {open.length > 0 && (
        <Choices
          options={open.map(({ station_id, name }) => ({ value: station_id, label: name }))}
          value={values.stationId}
          disabled={!canAct}
          onChoose={(id) => choose(id, 'SAVED')}
        />
      )}
      <ShowMore view={view} part="otherPoints" show="Choose another pickup point" hide="Hide other pickup points" />
      {all.isLoading && <LoadingSkeleton rows={1} />}
      {form.shown.otherPoints && all.data && (
        <Select
          searchable
          label="Pickup point"
          disabled={work.busy}
          options={points.map(({ station_id, name, address }) => ({
            value: station_id,
            label: joined([name, address], ' - '),
          }))}
          value={values.stationId}
          onValueChange={(id) => choose(id, 'MANUAL')}
        />
      )}
      {chosen && (
        <Stack>
          {!assisted && <OwnPlace view={view} />}
          <ReviewCard view={view} pointName={chosen.name} />
        </Stack>
      )}
    </Section>
  );
}

/**
 * Returns the press handler, which runs as the exclusive work “nearest”; that name also drives the
 * loading state of the button. Any error thrown inside is left to work.exclusive.
 */
function useNearestPoint({ work, dispatch, listing }: ListingFormView) {
  return () =>
    work.exclusive('nearest', async () => {
      // Any failure to get a position is turned into a message that points to the list, with the
      // original error kept as the cause.
      const position = await locationProvider
        .getCurrentPosition('Allow location access to find a pickup point.')
        .catch((cause) => {
          throw new Error('Could not find your location. Choose a pickup point from the list.', { cause });
        });
      work.writer.check();
      const found = await getNearestPickupPoint(position);
      // Checked again because time has passed during the request. If this throws, neither dispatch
      // below happens.
      work.writer.check();
      const point = found?.nearest;
      // Covers an empty answer as well as a point without an id, so the choice made before stays
      // untouched.
      if (!point?.station_id) throw new Error('No nearby pickup point found. Choose one from the list.');
      // Hands over the whole point, since the change that follows carries just its id and the card
      // above needs a name and an address.
      dispatch({ type: 'pointFound', point });
      dispatch({
        type: 'changed',
        fields: { originStationId: point.station_id, originSelectedBy: 'GPS' },
        listing,
      });
      return undefined;
    });
}

import { Badge, formatDateTime, Stack, ThemedText } from '@marevo/ui';
import { type PackageJourneyInfo, type TransportLeg, toldDelays } from '../../../records/orders/packageJourney';
import { windowText } from '../../../texts/windowText';
import { Muted } from '../../Muted';

/** A parcel's trip between cities. */
export function PackageJourney({ journey }: { journey: PackageJourneyInfo }) {
  const { previous_facility, next_planned_facility, transport_leg, estimate } = journey;
  const current = windowText(estimate.current, ' – ');
  const original = windowText(estimate.original, ' – ');
  return (
    <Stack gap={2}>
      <ThemedText>{journey.last_recorded_location.text}</ThemedText>
      <Muted text={`Recorded ${formatDateTime(journey.recorded_at)}`} />
      {previous_facility && <Muted text={`Previous facility: ${previous_facility.name}`} />}
      {next_planned_facility && <ThemedText>{`Next planned step: ${next_planned_facility.name}`}</ThemedText>}
      <ThemedText>{journey.destination_text}</ThemedText>
      {transport_leg && <Transport leg={transport_leg} />}
      <Troubles label="Transport delayed" troubles={toldDelays(journey)} />
      <Troubles label="Missed dispatch" troubles={journey.missed_dispatches} />
      {estimate.unavailable ? (
        <ThemedText>
          Estimated delivery: being updated. A new estimate is shown once the next transport is booked.
        </ThemedText>
      ) : (
        current !== '' && current !== original && <ThemedText>{`Estimated delivery now: ${current}`}</ThemedText>
      )}
      {original !== '' && <Muted text={`Estimated at checkout: ${original}`} />}
      {journey.route_changes.count !== 0 && (
        <Muted text="The route of this package was changed. The current plan is shown above." />
      )}
    </Stack>
  );
}

function Transport({ leg }: { leg: TransportLeg }) {
  const { recorded_departure_at: departure, recorded_arrival_at: arrival } = leg;
  const estimated = windowText(leg.estimated_pudo_arrival, ' – ');
  return (
    <Stack gap={1}>
      <ThemedText variant="bodySmall">{`Scheduled departure: ${formatDateTime(leg.scheduled_departure_at)}`}</ThemedText>
      <ThemedText variant="bodySmall">
        {`Recorded departure: ${departure ? formatDateTime(departure) : 'none yet'}`}
      </ThemedText>
      {arrival ? (
        <ThemedText variant="bodySmall">
          {`Recorded arrival at the destination PUDO: ${formatDateTime(arrival)}`}
        </ThemedText>
      ) : (
        estimated !== '' && <Muted text={`Estimated arrival at the destination PUDO: ${estimated}`} />
      )}
    </Stack>
  );
}

const Troubles = ({ label, troubles }: { label: string; troubles: { text: string }[] }) =>
  troubles.map(({ text }, index) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: two may read alike, and none holds anything
    <Stack key={index} gap={1}>
      <Badge tone="alert">{label}</Badge>
      <ThemedText>{text}</ThemedText>
    </Stack>
  ));

/*
 * Loads the pickup points, narrows them by the search words and asks for a one-time code for the
 * chosen one. The search words belong to the caller, while the choice and the code live in here,
 * so closing the panel drops both. Choosing a point clears the former code before the next can be
 * requested.
 */
import { AnswerAlert, Button, IntoView, QueryState, SearchField, Stack, ThemedText } from '@marevo/ui';
import { useIsFocused } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { listPudoStations } from '../../api/calls/deliveryPlaces';
import type { PudoStation } from '../../records/DeliveryPlace';
import { useBuyer } from '../../session/useBuyer';
import { Finding } from '../../shared/Finding';
import { matchingStations } from '../../shared/matchingStations';
import { CounterCode } from './CounterCode';
import { type CounterCodeWork, useCounterCode } from './useCounterCode';

interface CounterPointChoiceProps {
  /** Kept by the caller, so that the words stay when the list is closed. */
  search: string;
  onSearch: (text: string) => void;
}

/** The pickup points, to get a code for one of them. */
export function CounterPointChoice({ search, onSearch }: CounterPointChoiceProps) {
  const { key, isReady } = useBuyer();
  const canRead = useIsFocused() && isReady;
  // The buyer's key keeps the answers of different buyers apart. Each opening of the panel mounts
  // this anew and therefore fetches again, even if a cached list exists.
  const query = useQuery({
    queryKey: ['counter-stations', ...key],
    queryFn: () => listPudoStations(),
    enabled: canRead,
    refetchOnMount: 'always',
  });
  const work = useCounterCode();
  return (
    <>
      {!isReady && <ThemedText tone="muted">Connect to choose a pickup point.</ThemedText>}
      <QueryState query={query} skeleton={<Finding text="Finding pickup points…" />}>
        {({ stations }) => (
          <Stack gap={3}>
            <SearchField label="Find pickup point" value={search} onChangeText={onSearch} />
            <Points stations={stations} search={search} work={work} isReady={isReady} />
          </Stack>
        )}
      </QueryState>
    </>
  );
}

/**
 * The cap applies after the search, so a point further down the list is reached by typing part of
 * its name or address.
 */
const AT_ONCE = 30;

interface PointsProps {
  stations: readonly PudoStation[];
  search: string;
  work: CounterCodeWork;
  isReady: boolean;
}

function Points({ stations, search, work, isReady }: PointsProps) {
  const [chosenId, setChosenId] = useState<string>();
  // Looked up in all stations, not in the found ones, so a choice survives a search that hides it.
  // If a refetch no longer contains the station, `chosen` becomes undefined and the request button
  // is disabled.
  const chosen = stations.find(({ station_id }) => station_id === chosenId);
  const found = matchingStations(stations, search);
  const { busy, failure, request, forget } = work;
  const ask = (
    <Button block disabled={!chosen || !isReady} loading={busy} onPress={() => chosen && request(chosen.station_id)}>
      Get one-time code
    </Button>
  );
  return (
    <>
      {chosen && <ThemedText variant="subheading">{pointText(chosen)}</ThemedText>}
      {found.length === 0 && <ThemedText tone="muted">No matching pickup points. Try another name or area.</ThemedText>}
      <Stack gap={2}>
        {found.slice(0, AT_ONCE).map((station) => {
          // Comparing objects is enough, because both come from the same `stations` array.
          const isChosen = station === chosen;
          return (
            <Button
              key={station.station_id}
              block
              variant="secondary"
              selected={isChosen}
              disabled={busy}
              onPress={() => {
                // A code is issued for one point, so it must go before the choice changes;
                // otherwise the code for point 3 would stand under the heading of point 5. These
                // buttons are disabled while a request runs, so no late answer can land under
                // another point.
                forget();
                setChosenId(station.station_id);
              }}
            >
              {`${isChosen ? '✓ ' : ''}${pointText(station)}`}
            </Button>
          );
        })}
      </Stack>
      {/* After a choice high up in the list, the next step comes into view. */}
      {chosen ? <IntoView key={chosenId}>{ask}</IntoView> : ask}
      {failure && <AnswerAlert tone="alert">{failure}</AnswerAlert>}
      <CounterCode work={work} />
    </>
  );
}

const pointText = ({ name, address }: PudoStation) => `${name} · ${address}`;

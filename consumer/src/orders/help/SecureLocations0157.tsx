import { AnswerAlert, Badge, Button, Card, Row, Stack, ThemedText } from '@marevo/ui';
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { removeSafePlace, saveSafePlace } from '../../api/calls/deliveryHelp';
import { failureText } from '../../api/serverMessage';
import type { NewSafePlace } from '../../records/orders/deliveryHelp';
import { useWriteThenRead } from '../../shared/useWriteThenRead';
import { SafePlaceForm } from './SafePlaceForm';
import { safePlacesQuery } from './safePlacesQuery';

const EMPTY = { name: '', addressReference: '', authorizedPerson: '', accessInstructions: '' };

/** The customer's places where parcels may be left, with a form for a new one. */
export function SecureLocations0157() {
  const { data, refetch } = useQuery(safePlacesQuery);
  const { running, busy, problem, write } = useWriteThenRead(refetch, failureText);
  const [place, setPlace] = useState<NewSafePlace>({ type: 'RECEPTION', ...EMPTY });
  const locations = data?.locations ?? [];
  const types = data?.types ?? [];

  const removePlace = (id: string) =>
    write({
      name: id,
      send: () => removeSafePlace(id),
      isDone: (news) => Boolean(news?.locations && !news.locations.some(({ location_id }) => location_id === id)),
    });
  const save = () => {
    const known = locations.map(({ location_id }) => location_id);
    write({
      name: 'save',
      send: () => saveSafePlace(place),
      isDone: (news) =>
        data !== undefined &&
        Boolean(
          news?.locations?.some(({ location_id, name }) => name === place.name.trim() && !known.includes(location_id)),
        ),
      onDone: () => setPlace({ type: place.type, ...EMPTY }),
    });
  };

  return (
    <Card>
      <Stack gap={4}>
        <ThemedText variant="subheading" accessibilityRole="header">
          Other places to leave parcels
        </ThemedText>
        {data?.note ? (
          <ThemedText variant="caption" tone="muted">
            {data.note}
          </ThemedText>
        ) : null}
        {locations.map(({ location_id: id, name, type, status }) => (
          <Stack key={id} gap={2}>
            <Row gap={2} wrap>
              <ThemedText>{`${name} · ${types.find((one) => one.type === type)?.label ?? type}`}</ThemedText>
              {status === 'PENDING_APPROVAL' && <Badge tone="warning">waiting for approval</Badge>}
            </Row>
            <Button
              size="sm"
              variant="secondary"
              accessibilityLabel={`Remove ${name}`}
              loading={running === id}
              disabled={busy}
              onPress={() => removePlace(id)}
            >
              Remove
            </Button>
          </Stack>
        ))}
        <SafePlaceForm types={types} place={place} onChange={(changed) => !busy && setPlace(changed)} />
        {problem && <AnswerAlert tone="alert">{problem}</AnswerAlert>}
        <Button variant="secondary" loading={running === 'save'} disabled={busy} onPress={save}>
          Save place
        </Button>
      </Stack>
    </Card>
  );
}

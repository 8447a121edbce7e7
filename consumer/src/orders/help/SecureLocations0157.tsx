import { AnswerAlert, Badge, Button, Card, Row, Stack, TapShield, ThemedText } from '@marevo/ui';
import { addedSince } from '@marevo/ui/writes';
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { removeSafePlace, saveSafePlace } from '../../api/calls/deliveryHelp';
import type { NewSafePlace } from '../../records/orders/deliveryHelp';
import { useCustomerForm } from '../../shared/useCustomerForm';
import { useCustomerWrites } from '../../shared/useCustomerWrites';
import { SafePlaceForm } from './SafePlaceForm';
import { safePlacesQuery } from './safePlacesQuery';

const SAVE = 'save';
const EMPTY = { name: '', addressReference: '', authorizedPerson: '', accessInstructions: '' };

/** The customer's places where parcels may be left, with a form for a new one. */
export function SecureLocations0157() {
  const query = useQuery(safePlacesQuery);
  const { running, busy, failureOf, write } = useCustomerWrites({
    record: 'safe places',
    query,
    failureText: 'Something went wrong. Try again.',
  });
  const [firstType, setFirstType] = useState('RECEPTION');
  const form = useCustomerForm<NewSafePlace>('safe place', { type: firstType, ...EMPTY });
  const { values: place, change } = form;
  const { data } = query;
  const locations = data?.locations ?? [];
  const types = data?.types ?? [];

  const removePlace = (id: string) =>
    void write({
      name: id,
      sends: 'REMOVE',
      send: () => removeSafePlace(id),
      isDone: (now) => !now?.locations?.some(({ location_id }) => location_id === id),
    });
  const save = () => {
    const isAdded = addedSince(data && locations, ({ location_id }) => location_id);
    void write({
      name: SAVE,
      sends: place,
      form,
      send: () => saveSafePlace(place),
      isDone: (now) => isAdded(now?.locations, ({ name, type }) => name === place.name.trim() && type === place.type),
      isFinal: true,
      onDone: () => setFirstType(place.type),
    });
  };
  const outcomeOf = (name: string) => {
    const failure = failureOf(name);
    return failure && <AnswerAlert tone="alert">{failure}</AnswerAlert>;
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
            {outcomeOf(id)}
          </Stack>
        ))}
        <SafePlaceForm types={types} place={place} onChange={(changed) => !busy && change(changed)} />
        {outcomeOf(SAVE)}
        <Button variant="secondary" loading={running === SAVE} disabled={busy} onPress={save}>
          Save place
        </Button>
        <TapShield key={locations.length} />
      </Stack>
    </Card>
  );
}

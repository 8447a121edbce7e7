import { AnswerAlert, Button, Card, Row, Stack, ThemedText } from '@marevo/ui';
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { chooseSafePlace, getSafeHandover } from '../../api/calls/deliveryHelp';
import { failureText } from '../../api/serverMessage';
import { useWriteThenRead } from '../../shared/useWriteThenRead';
import { safePlacesQuery } from './safePlacesQuery';

interface SecureHandover0157Props {
  deliveryId: string;
  label: string;
}

/** Lets the customer have a parcel left at one of their approved places. */
export function SecureHandover0157({ deliveryId, label }: SecureHandover0157Props) {
  const { data: handover, refetch } = useQuery({
    queryKey: ['secure-elig', deliveryId],
    queryFn: () => getSafeHandover(deliveryId),
    retry: false,
  });
  const { data: places } = useQuery(safePlacesQuery);
  const { running, busy, problem, write } = useWriteThenRead(refetch, failureText);
  const [chosen, setChosen] = useState<string>();
  if (!handover) return null;

  const active = (places?.locations ?? []).filter(({ status }) => status === 'ACTIVE');
  const choose = (locationId: string) =>
    write({
      name: locationId,
      send: () => chooseSafePlace(deliveryId, locationId),
      // Only the answer names the place. To choose it again does no harm.
      isDone: () => false,
      onDone: (answer) => setChosen(answer?.secure_location),
    });

  return (
    <Card>
      <Stack gap={3}>
        <ThemedText variant="subheading" accessibilityRole="header">
          {`Leave parcel safely · ${label}`}
        </ThemedText>
        {chosen && <ThemedText>{`Leave parcel at: ${chosen}`}</ThemedText>}
        {!handover.eligible && <ThemedText tone="muted">{handover.message}</ThemedText>}
        {handover.eligible && active.length === 0 && (
          <ThemedText tone="muted">
            Add a reception, concierge or security desk under More &gt; My places to use it here.
          </ThemedText>
        )}
        {handover.eligible && active.length > 0 && (
          <Row gap={2} wrap>
            {active.map(({ location_id: id, name }) => (
              <Button
                key={id}
                size="sm"
                variant="secondary"
                about={label}
                loading={running === id}
                disabled={busy}
                onPress={() => choose(id)}
              >
                {`Leave at ${name}`}
              </Button>
            ))}
          </Row>
        )}
        {problem && <AnswerAlert tone="alert">{problem}</AnswerAlert>}
      </Stack>
    </Card>
  );
}

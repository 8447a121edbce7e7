import { AnswerAlert, Button, Card, IntoView, Row, Stack, ThemedText } from '@marevo/ui';
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { chooseSafePlace, getSafeHandover } from '../../api/calls/deliveryHelp';
import { useCustomerWrites } from '../../shared/useCustomerWrites';
import { safePlacesQuery } from './safePlacesQuery';

interface SecureHandover0157Props {
  deliveryId: string;
  label: string;
}

/** Lets the customer have a parcel left at one of their approved places. */
export function SecureHandover0157({ deliveryId, label }: SecureHandover0157Props) {
  const query = useQuery({
    queryKey: ['secure-elig', deliveryId],
    queryFn: () => getSafeHandover(deliveryId),
    retry: false,
  });
  const { data: places } = useQuery(safePlacesQuery);
  const { running, busy, failureOf, write } = useCustomerWrites({
    record: `safe handover ${deliveryId}`,
    query,
    failureText: 'Something went wrong. Try again.',
  });
  const [chosen, setChosen] = useState<string>();
  const { data: handover } = query;
  const problem = failureOf();
  const active = (places?.locations ?? []).filter(({ status }) => status === 'ACTIVE');
  if (!handover || (handover.eligible && active.length === 0)) return null;

  const choose = (locationId: string, name: string) =>
    void write({
      name: locationId,
      sends: locationId,
      send: () => chooseSafePlace(deliveryId, locationId),
      // No read shows the chosen place. Choosing it again does no harm.
      isDone: () => false,
      onDone: (answer) => setChosen(answer?.secure_location || name),
    });

  return (
    <Card>
      <Stack gap={3}>
        <ThemedText variant="subheading" accessibilityRole="header">
          {`Leave parcel safely · ${label}`}
        </ThemedText>
        {!handover.eligible && <ThemedText tone="muted">{handover.message}</ThemedText>}
        {handover.eligible && (
          <Row gap={2} wrap>
            {active.map(({ location_id: id, name }) => (
              <Button
                key={id}
                size="sm"
                variant="secondary"
                about={label}
                loading={running === id}
                disabled={busy}
                onPress={() => choose(id, name)}
              >
                {`Leave at ${name}`}
              </Button>
            ))}
          </Row>
        )}
        {chosen && (
          <IntoView key={chosen}>
            <ThemedText>{`Leave parcel at: ${chosen}`}</ThemedText>
          </IntoView>
        )}
        {problem && <AnswerAlert tone="alert">{problem}</AnswerAlert>}
      </Stack>
    </Card>
  );
}

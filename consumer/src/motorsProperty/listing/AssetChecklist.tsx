/*
 * Loads the checklist for the kind of vehicle or property in the route and shows it as a numbered
 * list with its disclaimer. Until there is data, the screen shows a failure, a loading state or a
 * request to connect, in that order. Where the route to professionals is not open, a line says
 * where they can be booked.
 */
import {
  failureOf,
  InlineAlert,
  ListGroup,
  ListRow,
  LoadError,
  LoadingSkeleton,
  Screen,
  ThemedText,
  useNetworkStatus,
} from '@marevo/ui';
import { useQuery } from '@tanstack/react-query';
import { getAssetChecklist } from '../../api/calls/assets';
import type { ConsumerScreenProps } from '../../navigation/ConsumerScreen';
import { isRouteOpen } from '../../session/isRouteOpen';

/** What to check before buying such a vehicle or property. */
export function AssetChecklist({ route: { params } }: ConsumerScreenProps<'AssetChecklist'>) {
  const { online } = useNetworkStatus();
  // The key holds all route parameters, so each set of them has its own cached checklist. Without
  // retries a failure shows after the first attempt.
  const query = useQuery({
    queryKey: ['asset-checklist', params],
    // Any vertical other than PROPERTY is asked for as MOTORS.
    queryFn: () => getAssetChecklist(params.vertical === 'PROPERTY' ? 'PROPERTY' : 'MOTORS', params),
    retry: false,
  });
  const { data, isError } = query;
  // Data is tested first, so a checklist already loaded stays on screen if a later fetch fails or
  // the connection drops.
  return (
    <Screen title="Due-diligence checklist" width="reading">
      {data ? (
        <>
          <ListGroup>
            {data.checklist?.map((text, place) => (
              <ListRow key={text} title={<ThemedText>{`${place + 1}. ${text}`}</ThemedText>} />
            ))}
          </ListGroup>
          <ThemedText variant="bodySmall" tone="muted">
            {data.disclaimer}
          </ThemedText>
          {!isRouteOpen('AssetProfessionals') && (
            <ThemedText>Professionals for these checks can be booked in the customer's own app.</ThemedText>
          )}
        </>
      ) : isError ? (
        <LoadError {...failureOf(query)} />
      ) : online ? (
        <LoadingSkeleton label="Loading the checklist" />
      ) : (
        <InlineAlert tone="warning">Connect to see the checklist.</InlineAlert>
      )}
    </Screen>
  );
}

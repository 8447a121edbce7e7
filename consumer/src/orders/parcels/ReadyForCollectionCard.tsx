import { Button, Card, Divider, Stack, TapShield, ThemedText, useHasChanged } from '@marevo/ui';
import { useQuery } from '@tanstack/react-query';
import { Fragment } from 'react';
import { useWhileShown } from '../../navigation/useWhileShown';
import { Muted } from '../Muted';
import { collectionsQuery } from './collectionsQuery';
import { StationHours } from './StationHours';

const parcelsAre = (count: number) => (count === 1 ? 'parcel is' : 'parcels are');

/** Where parcels of the customer's orders wait for collection. Draws nothing if none does. */
export function ReadyForCollectionCard({ onOpenOrder }: { onOpenOrder: (orderId: string) => void }) {
  const { data } = useQuery({ ...collectionsQuery, enabled: useWhileShown() });
  const stations = Array.isArray(data?.stations) ? data.stations : [];
  const hasComeLate = useHasChanged(stations.length > 0);
  if (stations.length === 0) return null;
  const onTheWay = data?.not_ready?.length ?? 0;
  return (
    <>
      <Card>
        <Stack gap={3}>
          <ThemedText variant="heading">Ready for collection</ThemedText>
          {stations.map(({ station, summary, packages, held_here: held, how }, index) => (
            <Fragment key={station.station.id}>
              {index > 0 && <Divider />}
              <ThemedText variant="subheading">{summary}</ThemedText>
              <StationHours place={station} />
              {packages?.map(({ package_id, order_id, merchant, tracking_number }) => (
                <Button key={package_id} variant="secondary" size="sm" onPress={() => onOpenOrder(order_id)}>
                  {`${merchant || 'Parcel'} · ${tracking_number}`}
                </Button>
              ))}
              {!!held?.length && (
                <ThemedText variant="bodySmall">
                  {`${held.length} more ${parcelsAre(held.length)} held at this PUDO station and cannot be collected yet.`}
                </ThemedText>
              )}
              <Muted text={how} />
            </Fragment>
          ))}
          {onTheWay > 0 && (
            <Muted text={`${onTheWay} other ${parcelsAre(onTheWay)} still on the way and cannot be collected yet.`} />
          )}
        </Stack>
      </Card>
      {/* This card may come after the list of orders, and push it away from under a finger. */}
      <TapShield forNewcomer={hasComeLate} />
    </>
  );
}

import { Button, Row, Stack, ThemedText, UnfoldButton } from '@marevo/ui';
import { showNow } from '@marevo/ui/client';
import { useOneAction } from '@marevo/ui/writes';
import { queryOptions, useQuery, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { listMyRiders, type MyRider, setMyRiderPreference } from '../../api/calls/logistics';

const ridersQuery = queryOptions({ queryKey: ['my-riders'], queryFn: listMyRiders, retry: false });

/**
 * Lets the customer prefer or block delivery partners. They brought earlier orders, and are folded away at first,
 * because they would look like the partners of this one.
 */
export function MyRidersCard() {
  const { data: riders } = useQuery(ridersQuery);
  return Array.isArray(riders) && riders.length > 0 ? <Riders riders={riders} /> : null;
}

function Riders({ riders }: { riders: readonly MyRider[] }) {
  const queries = useQueryClient();
  const { running, run } = useOneAction();
  const [isOpen, setOpen] = useState(false);
  // The partners whom the customer has chosen come first. They are sorted only once, so that nobody moves away under
  // the finger.
  const [chosen] = useState(() => riders.flatMap(({ rider_id, preference }) => (preference ? rider_id : [])));
  const isChosen = ({ rider_id }: MyRider) => chosen.includes(rider_id);
  const sorted = [...riders.filter(isChosen), ...riders.filter((one) => !isChosen(one))];

  const prefer = (riderId: string, preference: 'FAVORITE' | 'BLOCKED' | null) =>
    void run(riderId, async () => {
      try {
        await showNow(queries, ridersQuery, await setMyRiderPreference(riderId, preference));
      } catch {
        // The choice may have arrived all the same: the list shows which one counts.
        await queries.invalidateQueries({ queryKey: ridersQuery.queryKey });
      }
    });

  return (
    <Stack gap={3}>
      <UnfoldButton expanded={isOpen} onPress={() => setOpen(!isOpen)}>
        Your delivery partners
      </UnfoldButton>
      {isOpen &&
        sorted.map(({ rider_id: id, name, preference }) => {
          const isFavorite = preference === 'FAVORITE';
          const isBlocked = preference === 'BLOCKED';
          return (
            <Stack key={id} gap={2}>
              <ThemedText>{name}</ThemedText>
              <Row gap={2} wrap>
                <Button
                  size="sm"
                  variant={isFavorite ? 'primary' : 'secondary'}
                  icon={isFavorite ? 'check' : 'star'}
                  about={name}
                  disabled={running !== undefined}
                  onPress={() => prefer(id, isFavorite ? null : 'FAVORITE')}
                >
                  {isFavorite ? 'Favorite (on)' : 'Favorite'}
                </Button>
                <Button
                  size="sm"
                  variant="secondary"
                  about={name}
                  disabled={running !== undefined}
                  onPress={() => prefer(id, isBlocked ? null : 'BLOCKED')}
                >
                  {isBlocked ? 'Unblock' : 'Block'}
                </Button>
              </Row>
            </Stack>
          );
        })}
    </Stack>
  );
}

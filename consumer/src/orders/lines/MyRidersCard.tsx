import { Button, Row, Stack, ThemedText } from '@marevo/ui';
import { useOneAction } from '@marevo/ui/writes';
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { listMyRiders, setMyRiderPreference } from '../../api/calls/logistics';

const QUERY_KEY = ['my-riders'];

/** Whom the customer likes to bring the orders. */
export function MyRidersCard() {
  const queries = useQueryClient();
  const { data: riders } = useQuery({ queryKey: QUERY_KEY, queryFn: listMyRiders, retry: false });
  const { running, run } = useOneAction();
  if (!Array.isArray(riders) || riders.length === 0) return null;

  const prefer = (riderId: string, preference: 'FAVORITE' | 'BLOCKED' | null) =>
    void run(riderId, async () => {
      try {
        queries.setQueryData(QUERY_KEY, await setMyRiderPreference(riderId, preference));
      } catch {
        // It may have arrived: the list shows what holds.
        await queries.invalidateQueries({ queryKey: QUERY_KEY });
      }
    });

  return (
    <Stack gap={3}>
      <ThemedText variant="subheading" accessibilityRole="header">
        Your delivery partners
      </ThemedText>
      {riders.map(({ rider_id: id, name, preference }) => {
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

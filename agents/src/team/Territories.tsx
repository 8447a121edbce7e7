/*
 * Loads the coverage report of one business and lists its wards with their collection points and
 * active agents. The count in the headline and the rows use the same test for a covered ward, so
 * they cannot disagree.
 */
import { countOf, ListGroup, ListRow, QueryState, Stack, ThemedText } from '@marevo/ui';
import { useQuery } from '@tanstack/react-query';
import { type Territory, territoriesQuery } from './teamCalls';

/** Where a business has collection points and agents. */
export function Territories({ businessId }: { businessId: string }) {
  const report = useQuery(territoriesQuery(businessId));
  return (
    <QueryState query={report}>
      {({ legal_name, territories }) => (
        <Stack>
          <ThemedText variant="title">{legal_name}</ThemedText>
          <Stack gap={1}>
            <ThemedText variant="heading">Ward coverage</ThemedText>
            <ThemedText tone="muted">
              {`${territories.filter(hasPoint).length} of ${territories.length} areas have a collection point.`}
            </ThemedText>
          </Stack>
          {territories.length > 0 && (
            <ListGroup>
              {territories.map((territory) => (
                <ListRow key={territory.ward.ward_id} title={territory.ward.name} subtitle={coverage(territory)} />
              ))}
            </ListGroup>
          )}
        </Stack>
      )}
    </QueryState>
  );
}

/**
 * With counts of 2, 0 and 1, the headline says that 2 of 3 areas have a collection point.
 */
const hasPoint = ({ operationalPudoCount }: Territory) => operationalPudoCount > 0;

/**
 * Zero points are put in words. Agents are counted in either case, since a ward can have agents
 * but no point.
 */
function coverage(territory: Territory): string {
  const points = hasPoint(territory) ? `${territory.operationalPudoCount} operational PUDO` : 'No collection point';
  return `${points} · ${countOf(territory.activeCommerceAgentCount, 'active agent')}`;
}

import {
  EmptyState,
  InlineAlert,
  IntoView,
  ListGroup,
  LoadError,
  LoadingSkeleton,
  Stack,
  ThemedText,
} from '@marevo/ui';
import type { AssetProfessionalSummary } from '../../records/assets/AssetProfessional';
import { NextPage } from '../../shared/NextPage';
import { joined } from '../../texts/joined';
import { averageStars, verifiedQualifications } from '../professionalWords';
import { WholeTextRow } from '../WholeTextRow';
import type { Directory } from './useDirectory';

interface DirectoryResultsProps {
  directory: Directory;
  onOpen: (partnerId: string) => void;
}

/** Who was found. A new search is brought into view. */
export function DirectoryResults(props: DirectoryResultsProps) {
  const { searches, found } = props.directory;
  const results = <Results {...props} />;
  // Comes into view again when the answer is there, which may need more room than the wait for it.
  return searches > 0 ? <IntoView key={`${searches} ${found.isLoading}`}>{results}</IntoView> : results;
}

function Results({ directory: { online, filters, found, first }, onOpen }: DirectoryResultsProps) {
  const { isError, isFetching } = found;
  const professionals = found.data?.pages.flatMap((page) => page.professionals) ?? [];
  const district = first?.context?.district;
  return (
    <Stack>
      {district && (
        <ThemedText variant="label">{`${filters.serviceAreaOnly ? 'Serving' : 'Prioritising'} ${district}`}</ThemedText>
      )}
      {first?.orderNote && <ThemedText tone="muted">{first.orderNote}</ThemedText>}
      {found.isLoading && <LoadingSkeleton />}
      {professionals.length > 0 && (
        <ListGroup>
          {professionals.map((one) => (
            <WholeTextRow
              key={one.partnerId}
              title={joined([one.business_name, one.professionLabel], ' · ')}
              text={professionalFacts(one)}
              onPress={() => onOpen(one.partnerId)}
            />
          ))}
        </ListGroup>
      )}
      {!online && <InlineAlert tone="warning">Connect to check current professional availability.</InlineAlert>}
      {isError && (
        <LoadError
          compact={professionals.length > 0}
          error={found.error}
          onRetry={found.isFetchNextPageError ? found.fetchNextPage : found.refetch}
          retrying={isFetching}
        />
      )}
      {found.isSuccess && professionals.length === 0 && online && !isFetching && (
        <EmptyState
          icon="search"
          title="No approved professionals match"
          description="Try another profession, district or search. Professionals appear here only after Marevo approves them."
        />
      )}
      <NextPage list={found} />
    </Stack>
  );
}

/** "Kampala, Wakiso · Identity verified · 4.5★ (2)" */
function professionalFacts(one: AssetProfessionalSummary): string {
  const { service_districts, verification, rating, ratings, availabilityStatus, matchReasons } = one;
  return joined(
    [
      service_districts?.join(', '),
      verification?.identityVerified && 'Identity verified',
      verifiedQualifications(verification),
      rating ? `${averageStars(rating)} (${ratings ?? 0})` : 'No ratings yet',
      availabilityStatus === 'NOT_ACCEPTING' && 'Not taking new work',
      ...(matchReasons ?? []),
    ],
    ' · ',
  );
}

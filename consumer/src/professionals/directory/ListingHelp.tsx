import { Button, Grid, LoadError, LoadingSkeleton, Section, ThemedText } from '@marevo/ui';
import type { Directory } from './useDirectory';

/** The professions that help with the listing from which the user came. */
export function ListingHelp({ directory }: { directory: Directory }) {
  const { context, filters, first, online, chooseNeed } = directory;
  const { data, isError, isFetching, refetch } = context;
  const actions = data?.actions ?? [];
  const reason = actions.find(({ code }) => code === filters.profession)?.reason;
  const listing = first?.context?.listingTitle || 'this listing';
  return (
    <Section title={`Help with ${listing}`} description="Professions that are relevant to this listing.">
      {isError && (
        <LoadError compact={actions.length > 0} error={context.error} onRetry={refetch} retrying={isFetching} />
      )}
      {context.isLoading && <LoadingSkeleton rows={2} />}
      {context.isSuccess && actions.length === 0 && online && (
        <ThemedText>No professional services are linked to this kind of listing.</ThemedText>
      )}
      <Grid minColumnWidth={150} gap={2}>
        {actions.map(({ code, action, available }) => (
          <Button
            key={code}
            block
            variant={code === filters.profession ? 'primary' : 'secondary'}
            selected={code === filters.profession}
            about={listing}
            onPress={() => chooseNeed(code)}
          >
            {available ? `${action} (${available})` : action}
          </Button>
        ))}
      </Grid>
      {reason && <ThemedText tone="muted">{reason}</ThemedText>}
    </Section>
  );
}

import { Button, failureOf, Grid, LoadError, LoadingSkeleton, Section, ThemedText } from '@marevo/ui';
import type { Directory } from './useDirectory';

/** The professions that help with the listing from which the user came. */
export function ListingHelp({ directory }: { directory: Directory }) {
  const { context, filters, first, online, chooseNeed } = directory;
  const actions = context.data?.actions ?? [];
  const reason = actions.find(({ code }) => code === filters.profession)?.reason;
  const listing = first?.context?.listingTitle || 'this listing';
  return (
    <Section title={`Help with ${listing}`} description="Professions that are relevant to this listing.">
      {context.isError && <LoadError {...failureOf(context, actions.length > 0)} />}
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

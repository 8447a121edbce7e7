/*
 * Lists earlier versions of the terms in a section that starts closed, and shows the text of the
 * one that the customer picks. The list itself comes from the parent with titles and dates;
 * VersionText fetches the content once a row is chosen.
 */
import {
  Card,
  failureOf,
  formatDateTime,
  IntoView,
  ListGroup,
  ListRow,
  LoadError,
  LoadingSkeleton,
  Section,
  ThemedText,
} from '@marevo/ui';
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { getTermsVersion } from '../../../api/calls/policies';
import type { TermsVersion } from '../../../records/account/terms';

/** The versions that were in force before. */
export function EarlierTerms({ versions }: { versions: readonly TermsVersion[] }) {
  // Holds the id of the open version, so at most one is open. With v2 open, a tap on v2 sets
  // undefined and closes it, while a tap on v1 switches to that text.
  const [chosen, choose] = useState<string>();
  return (
    <Section title="Earlier versions" collapsible defaultOpen={false}>
      <ListGroup>
        {versions.map(({ terms_version_id: id, version, effective_at }) => (
          <ListRow
            key={id}
            icon="document"
            title={`Version ${version}`}
            subtitle={`From ${formatDateTime(effective_at)}`}
            role="button"
            selected={id === chosen}
            onPress={() => choose(id === chosen ? undefined : id)}
          />
        ))}
      </ListGroup>
      {chosen && (
        <IntoView key={chosen}>
          <VersionText versionId={chosen} />
        </IntoView>
      )}
    </Section>
  );
}

function VersionText({ versionId }: { versionId: string }) {
  // The id is part of the key, so each version has its own cache entry and one text can't stand in
  // for another.
  const query = useQuery({
    queryKey: ['terms', versionId],
    queryFn: () => getTermsVersion(versionId),
    retry: false,
  });
  const { data, isError } = query;
  if (data) {
    return (
      <Card>
        <ThemedText selectable>{data.content}</ThemedText>
      </Card>
    );
  }
  if (isError) return <LoadError compact {...failureOf(query)} />;
  return <LoadingSkeleton shape="detail" />;
}

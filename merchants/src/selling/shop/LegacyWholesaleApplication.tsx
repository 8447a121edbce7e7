/*
 * Shows where a business stands with its wholesale approval and lets it ask for one.
 * `useSellerShop` supplies the read and the writes; `QueryState` hands the loaded shop to
 * `Application`, which picks its words from the profile's status. A shop without a profile gets
 * the request button, one with a profile gets a button that reads the status again. Both paths
 * also invalidate the `me` query, so that the rights held elsewhere follow the approval.
 */
import { AnswerAlert, Button, Card, InlineAlert, QueryState, Stack, ThemedText } from '@marevo/ui';
import { useQueryClient } from '@tanstack/react-query';
import { saveMyProfile } from '../../api/calls/sellerShop';
import type { SellerShop } from '../../records/SellerProfile';
import { type SellerShopWork, useSellerShop } from './useSellerShop';

const NOT_ASKED = {
  title: 'Sell wholesale',
  text: 'Your older registration needs wholesale approval. Send your request using the business details you already provided.',
};

/**
 * Keyed by the profile's status. The `undefined` in the type makes the compiler demand a fallback
 * for a status that is not listed.
 */
const STATES: Record<string, typeof NOT_ASKED | undefined> = {
  PENDING: {
    title: 'Waiting for approval',
    text: 'Marevo is reviewing your request. You do not need to fill in another form.',
  },
  ACTIVE: { title: 'Wholesale approved', text: 'Refresh to open your wholesale business.' },
};

const REFUSED = {
  title: 'Wholesale selling unavailable',
  text: 'Contact Marevo Support about your wholesale selling status.',
};

/** For a business that registered before selling wholesale needed an approval. */
export function LegacyWholesaleApplication() {
  const work = useSellerShop();
  const queries = useQueryClient();
  /** An approval also changes what the business may open. */
  const readRights = () => queries.invalidateQueries({ queryKey: ['me'] });
  // Reads the profile and the rights side by side; the promise settles on both, so an approval and
  // what it opens arrive with one tap.
  const refresh = () => Promise.all([work.query.refetch(), readRights()]);
  return (
    <Card>
      <QueryState
        query={{ ...work.query, refetch: refresh }}
        skeleton={<ThemedText tone="muted">Checking your wholesale application…</ThemedText>}
      >
        {(shop) => <Application shop={shop} work={work} refresh={refresh} onAsked={readRights} />}
      </QueryState>
    </Card>
  );
}

interface ApplicationProps {
  shop: SellerShop;
  work: SellerShopWork;
  refresh: () => Promise<unknown>;
  onAsked: () => Promise<unknown>;
}

function Application({ shop: { profile }, work, refresh, onAsked }: ApplicationProps) {
  const { query, writes } = work;
  // No profile gives `NOT_ASKED`, 'PENDING' gives "Waiting for approval", and a status outside
  // `STATES` ends at `REFUSED`.
  const { title, text } = profile ? (STATES[profile.status] ?? REFUSED) : NOT_ASKED;
  const failure = writes.failureOf('request');

  // The request carries no business details, just the flag. Its success is judged by the profile
  // coming into being: absent before, present after.
  const request = () =>
    writes.write({
      name: 'request',
      sends: 'request',
      send: () => saveMyProfile({ request_only: true }),
      isDone: (now) => !!now.profile,
      isAsSeen: (now) => !now.profile,
      onDone: () => void onAsked(),
    });

  return (
    <Stack gap={3} evenButtons>
      <ThemedText variant="heading">{title}</ThemedText>
      <ThemedText tone="muted">{text}</ThemedText>
      {profile?.decision_reason && <InlineAlert>{profile.decision_reason}</InlineAlert>}
      {failure && <AnswerAlert tone="alert">{failure}</AnswerAlert>}
      {profile ? (
        <Button variant="secondary" loading={query.isFetching} onPress={() => void refresh()}>
          Check status
        </Button>
      ) : (
        <Button loading={writes.busy} disabled={query.isFetching} onPress={() => void request()}>
          Request wholesale approval
        </Button>
      )}
    </Stack>
  );
}

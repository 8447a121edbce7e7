/*
 * Lists a seller's promotions in one marketplace as cards and lets the seller end any that is not
 * over. The list query feeds a second query, which turns boost names into listing titles. One
 * write helper, shared by the whole list, sends the end requests under the campaign id, so each
 * card can be given its own progress and failure. A card shows what follows from its campaign
 * record, its props and the network status.
 */
import {
  AnswerAlert,
  Badge,
  type BadgeTone,
  Card,
  ConfirmButton,
  countOf,
  formatDate,
  InlineAlert,
  lookUp,
  QueryState,
  Row,
  Section,
  Stack,
  ThemedText,
  useNetworkStatus,
} from '@marevo/ui';
import { useQuery } from '@tanstack/react-query';
import { endAdBoost } from '../../api/calls/advertising';
import type { AdCampaign } from '../../records/selling/advertising';
import { useCustomerWrites } from '../../shared/useCustomerWrites';
import { boostedThingsQuery, boostOptionsQuery, ownBoostsQuery } from './boostQueries';
import { isOver, isRunning } from './runningBoost';

/** All that the seller promotes in one marketplace, with a way to end it. */
export function OwnBoosts({ vertical }: { vertical: string }) {
  const own = useQuery(ownBoostsQuery(vertical));
  // Until the list has arrived this gets an empty array, for which boostedThingsQuery disables
  // itself, so no listings are fetched.
  const { data: titles } = useQuery(boostedThingsQuery(own.data ?? []));
  const work = useCustomerWrites({
    record: `boosts ${vertical}`,
    query: own,
    alsoChanges: [boostOptionsQuery(vertical).queryKey],
  });

  // The campaign id names the write, which is how running and failureOf are matched to one card
  // below. Both checks look the campaign up in the list: over means done, present but not over
  // means still awaited. A list that lacks the campaign satisfies neither.
  const end = (campaignId: string) =>
    void work.write({
      name: campaignId,
      sends: 'END',
      send: () => endAdBoost(campaignId),
      isDone: (now) => now.some((one) => one.campaignId === campaignId && isOver(one)),
      isAwaited: (now) => now.some((one) => one.campaignId === campaignId && !isOver(one)),
    });

  return (
    <Section title="Your boosts">
      <QueryState
        compact
        query={own}
        skeleton="cards"
        skeletonRows={1}
        empty={{ icon: 'tag', title: 'No boosts yet', description: 'Nothing has been charged.' }}
      >
        {(campaigns) =>
          campaigns.map((one) => (
            <BoostCard
              key={one.campaignId}
              boost={one}
              name={titles?.get(one.name) ?? (one.durationDays ? 'Your item' : one.name)}
              busy={work.busy}
              ending={work.running === one.campaignId}
              failure={work.failureOf(one.campaignId)}
              onEnd={() => end(one.campaignId)}
            />
          ))
        }
      </QueryState>
    </Section>
  );
}

/**
 * States without an entry, such as DRAFT or COMPLETED, have no tone of their own.
 */
const TONES: Record<string, BadgeTone> = { ACTIVE: 'healthy', PAUSED: 'alert', REJECTED: 'alert' };

interface BoostCardProps {
  boost: AdCampaign;
  /** The name of the promoted thing. */
  name: string;
  /**
   * The same for every card, while ending is true only for the card whose id is being written.
   */
  busy: boolean;
  ending: boolean;
  failure?: string;
  onEnd: () => void;
}

/**
 * The end button depends on isOver and the end date on isRunning, and these are not opposites: a
 * DRAFT or REJECTED boost can still be ended, but shows no end date.
 */
function BoostCard({ boost, name, busy, ending, failure, onEnd }: BoostCardProps) {
  const { online } = useNetworkStatus();
  const { state, stateText, stateReason, durationDays, spentText, impressions, clicks, endsAt } = boost;
  return (
    <Card>
      <Stack gap={2}>
        <ThemedText variant="subheading">{name}</ThemedText>
        <Row wrap gap={2}>
          <Badge tone={lookUp(TONES, state)}>{stateText}</Badge>
          {durationDays ? <Badge>{countOf(durationDays, 'day')}</Badge> : null}
        </Row>
        <ThemedText>{`Paid ${spentText}. Shown ${countOf(impressions, 'time')}, tapped ${countOf(clicks, 'time')}.`}</ThemedText>
        {endsAt && isRunning(boost) && <ThemedText tone="muted">{`Ends ${formatDate(endsAt)}.`}</ThemedText>}
        {stateReason === 'NOTHING_TO_SHOW' && (
          <InlineAlert tone="warning">
            Paused because the item cannot be shown at the moment. It starts again on its own when the item is back.
          </InlineAlert>
        )}
        {!isOver(boost) && (
          <ConfirmButton
            variant="secondary"
            about={durationDays ? `${name}, ${countOf(durationDays, 'day')}` : name}
            disabled={busy || !online}
            loading={ending}
            confirm={{
              title: 'End this boost?',
              body: 'Buyers no longer see your item as Promoted. An ended boost cannot be started again, and what you paid for it may not come back.',
              confirmLabel: 'End boost',
            }}
            onPress={onEnd}
          >
            End this boost
          </ConfirmButton>
        )}
        {failure && <AnswerAlert tone="alert">{failure}</AnswerAlert>}
      </Stack>
    </Card>
  );
}

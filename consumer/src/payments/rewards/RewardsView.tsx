/*
 * Lays out a rewards summary that has already been read: totals first, then the program's rules,
 * then the activity. It holds no state, and parts with nothing to tell are left out, except the
 * activity, which says that it is empty.
 */
import {
  EmptyState,
  formatDateTime,
  formatDeadline,
  formatUgx,
  Grid,
  InlineAlert,
  KeyValueList,
  ListGroup,
  ListRow,
  Section,
  StatCard,
  ThemedText,
} from '@marevo/ui';
import { programRules, type RewardsSummary } from '../../records/payments/rewardsSummary';
import { signedPoints } from './signedPoints';

export function RewardsView({ rewards }: { rewards: RewardsSummary }) {
  const { note, redeem_value_per_point: value, activity } = rewards;
  // The value may come as text, a number or nothing, so it is compared as a number: '10' counts as
  // money, while 0, '0' and null don't. This one flag governs both the price of a point and the
  // sentence about cash, so the two can't disagree.
  const isMoney = Number(value ?? 0) !== 0;
  // An empty result drops the whole section, heading included.
  const rules = programRules(rewards.program);
  // Stands under the earned total and tells where points went: 'Used 100 · Reversed 0 · Expired
  // 80'.
  const spent = `Used ${rewards.redeemed_points} · Reversed ${rewards.reversed_points} · Expired ${rewards.expired_points}`;
  return (
    <>
      {note && <InlineAlert>{note}</InlineAlert>}
      <Grid minColumnWidth={180}>
        <StatCard
          icon="gift"
          label="Available"
          value={rewards.available_points}
          caption={isMoney ? `1 point = ${formatUgx(value ?? 0)} off` : undefined}
        />
        <StatCard label="Pending" value={rewards.pending_points} caption="Added when those orders are completed" />
        <StatCard label="Earned" value={rewards.earned_points} caption={spent} />
      </Grid>
      {isMoney && (
        <ThemedText variant="bodySmall" tone="muted">
          Points give money off eligible items at checkout. They are not exchanged for cash.
        </ThemedText>
      )}
      {rules.length > 0 && (
        <Section title="How points work" collapsible defaultOpen={false}>
          <KeyValueList items={rules} columns={1} />
        </Section>
      )}
      <Section title="Activity">
        {activity.length === 0 ? (
          <EmptyState
            compact
            icon="gift"
            title="No points activity yet."
            description="Points appear here after your first completed order."
          />
        ) : (
          <ListGroup>
            {activity.map(({ id, description, type, points, created_at, expires_at }) => (
              <ListRow
                key={id}
                title={description || type}
                subtitle={`${formatDateTime(created_at)}${expires_at ? ` · expires ${formatDeadline(expires_at)}` : ''}`}
                meta={<ThemedText variant="numeric">{signedPoints(points)}</ThemedText>}
              />
            ))}
          </ListGroup>
        )}
      </Section>
    </>
  );
}

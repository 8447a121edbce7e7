/*
 * Shows what was recorded for one thing: cost totals by kind, single activities as cards, and the
 * history as lines of text. All of it is taken from `detail` in the order given there; nothing is
 * added up or sorted here.
 */
import { Card, IntoView, Section, Stack, ThemedText } from '@marevo/ui';
import { Fragment } from 'react';
import type { BusinessAssetDetail } from '../../records/business/assets';
import { ASSET_ACTIVITY_LABELS, historyLine, labelIn, moneyOr } from './assetWords';

interface AssetRecordsProps {
  detail: BusinessAssetDetail;
  /** What the user has just added comes into view. */
  isNew: (id: string) => boolean;
}

/** What a thing has cost, and what has happened to it. */
export const AssetRecords = ({ detail, isNew }: AssetRecordsProps) => (
  <>
    <Section title="Costs recorded">
      {detail.costs.map(({ kind, total }) => (
        <ThemedText key={kind}>{`${labelIn(ASSET_ACTIVITY_LABELS, kind)}: ${moneyOr(total)}`}</ThemedText>
      ))}
    </Section>
    <Section title="Repairs, checks and use">
      {detail.activities.map(({ id, kind, on, note, cost }) => {
        // Only the caller knows what was on record before, so it decides by the id which card is
        // brought into view.
        const Place = isNew(id) ? IntoView : Fragment;
        // An empty note is left out just like a null one. A cost is left out only when it is null
        // or undefined, so a check that cost nothing to record does not say "Not recorded".
        return (
          <Place key={id}>
            <Card>
              <Stack gap={1}>
                <ThemedText variant="subheading">{`${labelIn(ASSET_ACTIVITY_LABELS, kind)} · ${on}`}</ThemedText>
                {note ? <ThemedText>{note}</ThemedText> : null}
                {cost != null && <ThemedText>{moneyOr(cost)}</ThemedText>}
              </Stack>
            </Card>
          </Place>
        );
      })}
    </Section>
    <Section title="What has happened to it">
      {detail.history.map((entry) => (
        <ThemedText key={entry.id} variant="bodySmall">
          {historyLine(entry)}
        </ThemedText>
      ))}
      {detail.moreHistory && (
        <ThemedText variant="bodySmall" tone="muted">
          Showing latest 100 entries. Earlier records are retained.
        </ThemedText>
      )}
    </Section>
  </>
);

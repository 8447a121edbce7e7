/*
 * Shows what is on record about one thing as a card of text lines, with nothing to press or
 * change. Codes are put into words by the helpers in assetWords, and place and user are looked up
 * in the book. Facts that are absent either say so in words or drop out of the list.
 */
import { Card, Stack, ThemedText } from '@marevo/ui';
import type { BusinessAssetBook, BusinessAssetDetail } from '../../records/business/assets';
import {
  ASSET_CATEGORY_LABELS,
  ASSET_CONDITION_LABELS,
  ASSET_STATUS_LABELS,
  dueText,
  labelIn,
  moneyOr,
  whereabouts,
} from './assetWords';

export function AssetCard({ detail, book }: { detail: BusinessAssetDetail; book: BusinessAssetBook | undefined }) {
  const { asset } = detail;
  // Both are always text that can be printed, even without a book.
  const { place, user } = whereabouts(detail, book);
  // An entry may be empty, null or undefined, as the ownership note and the depreciation can be,
  // and is then skipped below. The text of a fact is also its React key; the different words at
  // the start keep two facts with the same value apart.
  const facts = [
    `Identification: ${asset.identification || 'Not recorded'}`,
    `Acquired: ${asset.acquiredOn || 'Not recorded'} · ${moneyOr(asset.cost)}`,
    `Place: ${place}`,
    `Used by: ${user}`,
    asset.ownershipNote,
    `Warranty: ${asset.warrantyUntil || 'Not recorded'}`,
    `Next service: ${dueText(asset.nextService)}`,
    `Next inspection: ${dueText(asset.nextInspection)}`,
    `Estimated market value: ${moneyOr(asset.marketValue)} ${asset.valuedOn ?? ''}`.trim(),
    asset.depreciation &&
      `Estimated book value: ${moneyOr(asset.depreciation.book)} · Value lost: ${moneyOr(asset.depreciation.lost)}`,
  ];
  return (
    <Card>
      <Stack gap={2}>
        <ThemedText variant="subheading" accessibilityRole="header">
          {`${asset.name} · ${labelIn(ASSET_CATEGORY_LABELS, asset.category)}`}
        </ThemedText>
        <ThemedText>
          {`${labelIn(ASSET_STATUS_LABELS, asset.status)} · ${labelIn(ASSET_CONDITION_LABELS, asset.condition)}`}
        </ThemedText>
        <ThemedText variant="bodySmall" tone="muted">
          {asset.source === 'TEST_WHOLESALE'
            ? 'Development purchase — cannot be sold.'
            : 'Ownership details are recorded by your business, not independently verified.'}
        </ThemedText>
        {facts.map((fact) => fact && <ThemedText key={fact}>{fact}</ThemedText>)}
      </Stack>
    </Card>
  );
}

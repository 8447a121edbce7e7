/*
 * Looks up the card seen for this offer and lists its reasons and its trade-offs, each through the
 * same Points component with its own way of making text. An offer without such a card shows
 * nothing.
 */
import { Stack, ThemedText } from '@marevo/ui';
import { type OfferReason, reasonText, tradeOffText } from '../../texts/offerReasons';
import { useSeenCards } from '../seenCards';

/** Why the assistant showed this offer, and what it held against it. */
export function WhatTheAssistantSaid({ offerId }: { offerId: string }) {
  const card = useSeenCards().get(offerId);
  if (!card) return null;
  return (
    <>
      <Points title="Why this" points={card.reasons} textOf={reasonText} />
      <Points title="Trade-offs" points={card.trade_offs} textOf={tradeOffText} />
    </>
  );
}

interface PointsProps {
  title: string;
  points: readonly OfferReason[];
  textOf: (point: OfferReason) => string | null;
}

function Points({ title, points, textOf }: PointsProps) {
  // A point for which `textOf` gives null becomes an empty list and vanishes in flatMap. The title
  // is therefore shown only when at least one text remains.
  const texts = points.flatMap((point) => textOf(point) ?? []);
  if (texts.length === 0) return null;
  return (
    <Stack gap={1}>
      <ThemedText variant="subheading">{title}</ThemedText>
      {texts.map((text) => (
        <ThemedText key={text} variant="bodySmall">{`• ${text}`}</ThemedText>
      ))}
    </Stack>
  );
}

/*
 * Shows up to three badges for an offer. A spare part gets only the one for a verified merchant;
 * for other goods, any condition but new and any stock that can't be ordered stand out in the
 * alert tone.
 */
import { Badge, Row } from '@marevo/ui';
import type { OfferDetails } from '../../records/goods/productDetail';

/** Condition, stock and the shop's verification at a glance. */
export function OfferBadges({ details, parts }: { details: OfferDetails; parts: boolean }) {
  const { facts, availability, merchant_verified } = details;
  const condition = parts ? null : facts?.condition;
  const stock = parts ? null : availability;
  // Keeps an empty row from taking up space in the layout.
  if (!condition && !stock && !merchant_verified) return null;
  return (
    <Row gap={2} wrap>
      {condition && <Badge tone={condition.value === 'NEW' ? 'neutral' : 'alert'}>{condition.label}</Badge>}
      {stock && <Badge tone={stock.orderable ? 'success' : 'alert'}>{stock.label}</Badge>}
      {merchant_verified && <Badge tone="success">Verified merchant</Badge>}
    </Row>
  );
}

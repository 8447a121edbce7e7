/*
 * Shows what sets an offer apart: a badge for its kind, a delivery note, and lines on condition,
 * digital delivery and service.
 */
import { Badge, ThemedText } from '@marevo/ui';
import type { OfferTypeRecord } from '../../records/goods/offerTypeRecord';
import { FactLines } from '../FactLines';
import { serviceLines } from './serviceLines';

/** How an offer differs from a new good in a box. */
export function OfferTypeFacts({ offer }: { offer: OfferTypeRecord }) {
  const { product_type, product_type_label, delivery_note, condition_grade_label, condition_notes, digital } = offer;
  // Absent facts leave empty entries for `FactLines` to deal with. Condition notes need a grade to
  // appear, as in "Used · grade B: Small scratch".
  const lines = [
    condition_grade_label && `Used · grade ${condition_grade_label}${condition_notes ? `: ${condition_notes}` : ''}`,
    digital?.delivery_label && [digital.delivery_label, digital.description].filter(Boolean).join(' · '),
    ...serviceLines(offer),
  ];
  return (
    <>
      {product_type !== 'PHYSICAL' && <Badge>{product_type_label}</Badge>}
      {delivery_note ? (
        <ThemedText variant="caption" tone="muted">
          {delivery_note}
        </ThemedText>
      ) : null}
      <FactLines lines={lines} />
    </>
  );
}

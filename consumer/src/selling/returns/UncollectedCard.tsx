/*
 * Shows one item that its buyer left behind, with the server's notes on it and, where the server
 * allows it, a button for the collection PIN. The key made of `UNCOLLECTED` and the case id ties
 * the PIN, the running state and the failure to this card, so a return with the same id shares
 * none of them.
 */
import { Card, formatDeadline, Stack, ThemedText } from '@marevo/ui';
import type { UncollectedItem } from '../../api/calls/sellerReturns';
import { ReturnFailure } from './ReturnFailure';
import { ReturnPin } from './ReturnPin';
import type { ReturnsWork } from './useSaleReturns';

/** Something that its buyer never fetched. */
export function UncollectedCard({ item, work }: { item: UncollectedItem; work: ReturnsWork }) {
  const { case_id: caseId, product_name: name, status_text, origin_pudo, collect_by, money_note } = item;
  // Only ever appended to the pickup point line, hence the leading separator.
  const until = collect_by ? ` · collect by ${formatDeadline(collect_by)}` : '';
  return (
    <Card>
      <Stack gap={3}>
        <Stack gap={1}>
          <ThemedText variant="subheading">{name}</ThemedText>
          {status_text && <ThemedText>{status_text.replaceAll('PUDO', 'pickup point')}</ThemedText>}
          {origin_pudo && <ThemedText>{`Pickup point: ${origin_pudo}${until}`}</ThemedText>}
          {money_note && <ThemedText tone="muted">{money_note}</ThemedText>}
        </Stack>
        {item.can_get_pin && (
          <ReturnPin
            of={`UNCOLLECTED ${caseId}`}
            name={name}
            work={work}
            onAsk={() => work.showUncollectedPin(caseId)}
            text="Show only to pickup point staff when collecting your item."
          />
        )}
        <ReturnFailure text={work.failureOf(`UNCOLLECTED ${caseId}`)} />
      </Stack>
    </Card>
  );
}

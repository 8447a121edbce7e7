/*
 * Draws one row of a wholesale list with its total and its buttons. It holds no state and makes no
 * request: both buttons call back to the card, which knows the list.
 */
import { Button, formatMoneyText, Row, Stack, ThemedText } from '@marevo/ui';
import { tradeUnitText } from '@marevo/ui/trade';
import type { BusinessListItem } from '../../../records/business/wholesale';

interface ListItemProps {
  item: BusinessListItem;
  canSave: boolean;
  /**
   * True while anything on the card is running, whereas isRemoving marks the one row whose goods
   * are being taken off.
   */
  busy: boolean;
  isRemoving: boolean;
  onCheck: () => void;
  onRemove: () => void;
}

export function ListItem({ item, canSave, busy, isRemoving, onCheck, onRemove }: ListItemProps) {
  const { name, quantity, trade_unit, wholesaler, available, available_trade_units, line_total } = item;
  // A total is shown just when the goods are available, have a total and have no quantity problem.
  // The stock note is separate: 12 listed with 5 available shows it whether or not there is a
  // total.
  const isPriced = available && line_total && !item.quantity_problem;
  return (
    <Stack gap={2}>
      <Stack gap={1}>
        <ThemedText variant="subheading">{`${name} · ${quantity} ${tradeUnitText(trade_unit, 'units')}`}</ThemedText>
        <ThemedText tone="muted">{wholesaler.business_name}</ThemedText>
        <ThemedText variant={isPriced ? 'numeric' : 'body'}>
          {isPriced ? formatMoneyText(line_total) : 'Check availability and quantity again'}
        </ThemedText>
        {available && available_trade_units < quantity && <ThemedText>Not enough stock now</ThemedText>}
      </Stack>
      <Row gap={2} evenButtons>
        <Button variant="secondary" size="sm" about={name} disabled={busy || !available} onPress={onCheck}>
          Check goods
        </Button>
        {canSave && (
          <Button variant="secondary" size="sm" about={name} loading={isRemoving} disabled={busy} onPress={onRemove}>
            Remove goods
          </Button>
        )}
      </Row>
    </Stack>
  );
}

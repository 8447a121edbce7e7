/*
 * Shows one requirement of the basket in one of two forms. If its status is NEEDS_INPUT, it asks a
 * question and offers the possible kinds as buttons; in any other status it shows the quantity
 * with buttons for less and more. Both forms report through act, which adds the item id before
 * calling onAct, and both offer the same Remove button.
 */
import { Button, Card, formatUgx, Row, Stack, ThemedText } from '@marevo/ui';
import { numberOf, recordsOf, textOf } from '../../../records/assistant/blockFields';
import { BASKET_COPY, BASKET_MAX_QUANTITY, ESTIMATE_LABEL } from '../../../texts/assistantTexts';
import { amountOfKind } from './basketAmounts';

interface BasketRequirementProps {
  requirement: Record<string, unknown>;
  isLive: boolean;
  /**
   * False while something is being sent. The buttons then stay visible but disabled, whereas
   * without isLive they are not rendered at all.
   */
  mayAct: boolean;
  onAct: (type: string, fields: object) => void;
}

/** One thing of the list: which kind of it, or how much. */
export function BasketRequirement({ requirement, isLive, mayAct, onAct }: BasketRequirementProps) {
  const [id, label] = [textOf(requirement.item_id), textOf(requirement.label)];
  const estimate = amountOfKind('ESTIMATE', requirement.estimate);
  const act = (type: string, fields: object = {}) => onAct(type, { item_id: id, ...fields });
  // This is false and not an element when the block is no longer live, which is why the quantity
  // form checks it before wrapping it in a Row.
  const remove = isLive && (
    <Button size="sm" variant="secondary" about={label} disabled={!mayAct} onPress={() => act('remove_requirement')}>
      Remove
    </Button>
  );
  // A requirement without a question of its own falls back to the general wording. A missing
  // quantity counts as 0: Less is then disabled, and More asks for 1.
  return (
    <Card testID={`requirement-${id}`}>
      <Stack gap={2}>
        <ThemedText variant="subheading">{label}</ThemedText>
        {requirement.status === 'NEEDS_INPUT' ? (
          <>
            <ThemedText>{textOf(requirement.question) || BASKET_COPY.needsInput}</ThemedText>
            <Row gap={2} wrap>
              {isLive &&
                recordsOf(requirement.chips).map((kind) => (
                  <Button
                    key={textOf(kind.category_id)}
                    size="sm"
                    variant="secondary"
                    disabled={!mayAct}
                    onPress={() => act('resolve_requirement', { category_id: kind.category_id })}
                  >
                    {textOf(kind.label)}
                  </Button>
                ))}
              {remove}
            </Row>
          </>
        ) : (
          <>
            <Quantity
              id={id}
              label={label}
              quantity={numberOf(requirement.quantity) ?? 0}
              unit={textOf(requirement.unit)}
              isLive={isLive}
              mayAct={mayAct}
              onChange={(quantity) => act('set_requirement', { quantity })}
            />
            {remove && <Row>{remove}</Row>}
            {estimate !== undefined && (
              <ThemedText variant="bodySmall">{`${ESTIMATE_LABEL} ${formatUgx(estimate)}`}</ThemedText>
            )}
          </>
        )}
      </Stack>
    </Card>
  );
}

interface QuantityProps {
  id: string;
  label: string;
  quantity: number;
  unit: string;
  isLive: boolean;
  mayAct: boolean;
  /**
   * Gets the new total quantity, not the difference.
   */
  onChange: (quantity: number) => void;
}

function Quantity({ id, label, quantity, unit, isLive, mayAct, onChange }: QuantityProps) {
  // With a quantity of 3, More calls onChange(4) and Less calls onChange(2). The minus here is the
  // typographic sign and not a hyphen, so the code compares only with '+'.
  const step = (sign: '−' | '+', disabled: boolean) =>
    isLive && (
      <Button
        size="sm"
        variant="secondary"
        testID={`${sign === '+' ? 'plus' : 'minus'}-${id}`}
        accessibilityLabel={`${sign === '+' ? 'More' : 'Less'}: ${label}`}
        disabled={!mayAct || disabled}
        onPress={() => onChange(quantity + (sign === '+' ? 1 : -1))}
      >
        {sign}
      </Button>
    );
  // Less stops at 1, so the buttons cannot bring an item down to 0; taking it off the list is left
  // to Remove. More stops at BASKET_MAX_QUANTITY.
  return (
    <Row gap={2}>
      {step('−', quantity <= 1)}
      <ThemedText testID={`qty-${id}`}>{`About ${quantity} ${unit} (${BASKET_COPY.estimateWord})`}</ThemedText>
      {step('+', quantity >= BASKET_MAX_QUANTITY)}
    </Row>
  );
}

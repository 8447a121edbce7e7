/*
 * Lets the member pick or type a quantity and shows the total for it. The suggested buttons, the
 * "Check price" button and the offer of the next price step all call the same check from
 * useOfferPrice, which reads a new quote. The total is hidden whenever the field no longer matches
 * the quote.
 */
import {
  AnswerAlert,
  Button,
  CountInput,
  countOf,
  errorMessage,
  formatMoneyText,
  InlineAlert,
  Row,
  Stack,
  ThemedText,
  typedCount,
} from '@marevo/ui';
import { wholesaleQuantityChoices } from '@marevo/ui/trade';
import type { BusinessOfferDetail } from '../../../records/business/wholesale';
import { type OfferPrice, quantityLimits } from './useOfferPrice';

const MOST_CHOICES = 4;

interface OfferQuantityProps {
  detail: BusinessOfferDetail;
  price: OfferPrice;
}

/** Chooses how many selling units to buy, and shows what they cost. */
export function OfferQuantity({ detail, price }: OfferQuantityProps) {
  // Typing changes the text alone, and no price is read until check is called. check also drops
  // the typed text, so the field then follows the quantity of the quote.
  const { text, problem, error, isReading, isPriced, check } = price;
  // The choices come from the offer's minimum, multiple and stock, and at most the first four are
  // shown.
  const choices = wholesaleQuantityChoices(quantityLimits(detail)).slice(0, MOST_CHOICES);
  return (
    <Stack gap={3}>
      <Row gap={2} wrap>
        {choices.map((quantity) => {
          // Compares with the text in the field, so typing 12 marks the button for 12 just as
          // pressing it does.
          const isChosen = text === String(quantity);
          return (
            <Button
              key={quantity}
              size="sm"
              variant={isChosen ? 'primary' : 'secondary'}
              selected={isChosen}
              disabled={isReading}
              onPress={() => check(quantity)}
            >
              {String(quantity)}
            </Button>
          );
        })}
      </Row>
      <CountInput label="How many selling units?" editable={!isReading} value={text} onChangeText={price.type} />
      {problem && <InlineAlert tone="warning">{problem}</InlineAlert>}
      {error && <AnswerAlert tone="alert">{errorMessage(error, 'Could not open wholesale. Try again.')}</AnswerAlert>}
      <Button
        block
        variant="secondary"
        loading={isReading}
        disabled={Boolean(problem)}
        onPress={() => check(Number(typedCount(text)))}
      >
        Check price
      </Button>
      {isPriced && <PriceForQuantity detail={detail} disabled={isReading} onCheck={check} />}
    </Stack>
  );
}

interface PriceForQuantityProps {
  detail: BusinessOfferDetail;
  disabled: boolean;
  onCheck: (quantity: number) => void;
}

/**
 * Shown just while the quote fits the field: with a quote for 12 and 13 typed, the total
 * disappears until 13 has been priced.
 */
function PriceForQuantity({ detail: { quote }, disabled, onCheck }: PriceForQuantityProps) {
  // The count of pieces is tested with a conditional, because a 0 before && would itself be
  // rendered. When there is a next price step, its button checks the smallest quantity of that
  // step.
  const { line_total, contained_units, next_tier } = quote;
  return (
    <Stack gap={2}>
      <ThemedText variant="subheading">{`Total for goods: ${formatMoneyText(line_total)}`}</ThemedText>
      {contained_units ? <ThemedText>{`${countOf(contained_units, 'item')} in total`}</ThemedText> : null}
      <ThemedText tone="muted">Delivery cost comes later.</ThemedText>
      {next_tier && (
        <Button block variant="secondary" disabled={disabled} onPress={() => onCheck(next_tier.min_quantity)}>
          {`Buy ${next_tier.min_quantity}: ${formatMoneyText(next_tier.unit_price)} each selling unit`}
        </Button>
      )}
    </Stack>
  );
}

/*
 * Lets the buyer set the quantity with a stepper, quick buttons or a typed number. All three end
 * in choose, which passes the result of chooseQuantity to the offer's change; useOffer then reads
 * the review for state.quantity, and the quantity priced there comes back here. While state.typed
 * is defined, even as an empty string, the typing form takes the place of the button that opens
 * it, and the stepper is locked.
 */
import { Button, CountInput, QuantityStepper, Row, Stack, ThemedText, typedCount } from '@marevo/ui';
import { buyingQuantityProblem } from '@marevo/ui/trade';
import { chooseQuantity } from '../offerState';
import type { OfferPartProps } from '../useOffer';

/** The buyer chooses a quantity by steps, from a few common numbers, or types it. The server prices each choice. */
export function QuantityChoice({ offer, review, quantities, unit }: OfferPartProps) {
  const { state, change, mayChoose, isCurrent } = offer;
  // The stepper's own next value only tells the direction. With 10 shown and a step of 5, a tap
  // upwards chooses more, which is 15, however the stepper itself counts. At either end less or
  // more is undefined, and the shown quantity becomes the bound that stops the stepper.
  const { less, more, quick } = quantities;
  const priced = review.quote.quantity;
  const shown = state.quantity ?? priced;
  const isTyping = state.typed !== undefined;
  const choose = (quantity?: number) => change(chooseQuantity(quantity));
  return (
    <Stack gap={3}>
      <ThemedText variant="subheading">{`How many? (${unit})`}</ThemedText>
      <QuantityStepper
        value={shown}
        min={less ?? shown}
        max={more ?? shown}
        stepLabels={['Less', 'More']}
        disabled={!mayChoose || isTyping}
        onChange={(next) => choose(next > shown ? more : less)}
      />
      <Row wrap gap={2}>
        {quick.map((quantity) => {
          // Nothing is marked while a price is being read, when priced can still be the earlier
          // quantity, or while a number is being typed.
          const isChosen = isCurrent && !isTyping && quantity === priced;
          return (
            <Button
              key={quantity}
              size="sm"
              variant={isChosen ? 'primary' : 'secondary'}
              selected={isChosen}
              disabled={!mayChoose}
              onPress={() => choose(quantity)}
            >
              {String(quantity)}
            </Button>
          );
        })}
      </Row>
      {isTyping ? (
        <TypedQuantity offer={offer} typed={state.typed ?? ''} limits={quantities.limits} onChoose={choose} />
      ) : (
        <Button
          variant="secondary"
          size="sm"
          disabled={!mayChoose}
          onPress={() => change({ typed: String(shown), saving: undefined })}
        >
          Enter another number
        </Button>
      )}
    </Stack>
  );
}

interface TypedQuantityProps extends Pick<OfferPartProps, 'offer'> {
  typed: string;
  limits: OfferPartProps['quantities']['limits'];
  onChoose: (quantity: number) => void;
}

function TypedQuantity({ offer: { mayChoose, change }, typed, limits, onChoose }: TypedQuantityProps) {
  // A problem blocks the button at once, but an empty field shows no error text.
  const problem = buyingQuantityProblem(typed, limits);
  const isReady = mayChoose && !problem;
  // Runs from the button and from the keyboard's submit key. The key is not held back by the
  // disabled button, so isReady is tested here as well.
  const check = () => isReady && onChoose(Number(typedCount(typed)));
  return (
    <Stack gap={3}>
      <CountInput
        label="Enter quantity"
        value={typed}
        editable={mayChoose}
        error={(typed && problem) || undefined}
        onChangeText={(text) => change({ typed: text })}
        onSubmitEditing={check}
      />
      <Row>
        <Button disabled={!isReady} onPress={check}>
          Check price
        </Button>
        <Button variant="secondary" onPress={() => change({ typed: undefined })}>
          Cancel
        </Button>
      </Row>
    </Stack>
  );
}

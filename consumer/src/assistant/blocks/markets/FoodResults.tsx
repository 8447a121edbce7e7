/*
 * Draws restaurants, or dishes in them, as cards in the frame that the market results share. The
 * frame chooses the title, limits the cards and calls the function below for each one. Buttons act
 * only through the context: each is left out if its opener is absent, and both are disabled during
 * a busy turn.
 */
import { Button, Card, Stack, ThemedText } from '@marevo/ui';
import { textOf } from '../../../records/assistant/blockFields';
import type { BlockProps } from '../BlockContext';
import { BlockPhoto } from '../BlockPhoto';
import { ResultsFrame } from './ResultsFrame';

/** Restaurants that the assistant found, each perhaps with the dish that was asked for. */
export function FoodResults({ block, ctx }: BlockProps) {
  // Taken out as constants, so that TypeScript still knows inside the onPress callbacks that the
  // openers were checked.
  const { busy, openFood, openRestaurant } = ctx;
  return (
    <ResultsFrame
      block={block}
      titles={{
        failed: 'Could not check restaurants. Open Marevo Eats to try again.',
        found: 'Choose your food',
        none: 'No matching restaurants were found.',
      }}
      more="More restaurants may be available."
      action={openFood && { label: 'Open Marevo Eats', disabled: busy, onPress: () => openFood(textOf(block.query)) }}
    >
      {(card) => {
        // A dish leads the card if it has a name, with the restaurant on the line below. Otherwise
        // the restaurant's name moves up into the photo label, the heading and the button.
        const [id, name] = [textOf(card.merchant_id), textOf(card.name)];
        const [dishId, dishName] = [textOf(card.dish_id), textOf(card.dish_name)];
        // A missing flag reads as closed.
        const state = card.open_when_checked ? 'Open when checked' : 'Closed when checked';
        return (
          <Card key={id}>
            <Stack gap={2}>
              <BlockPhoto uri={card.photo_url} name={dishName || name} height={150} />
              <ThemedText variant="subheading">{dishName || name}</ThemedText>
              {dishName !== '' && <ThemedText>{name}</ThemedText>}
              <ThemedText variant="bodySmall">
                {`${state} · Check the menu for current availability and price`}
              </ThemedText>
              {openRestaurant && (
                <Button
                  variant="secondary"
                  about={dishName || name}
                  disabled={busy}
                  onPress={() => openRestaurant({ storeRef: id, name, dishId, dishName })}
                >
                  {dishId ? 'See meal' : 'See menu'}
                </Button>
              )}
            </Stack>
          </Card>
        );
      }}
    </ResultsFrame>
  );
}

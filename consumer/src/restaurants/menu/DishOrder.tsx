/*
 * Takes the buyer from the choices to the cart. Choices, quantity and whether the extras show all
 * live in the page's state; this form reads them from `open` and dispatches each change. Before
 * anything else it compares the dish with the one that was opened, then works out the problem and
 * the total anew at each render. The add button needs both to be in order, and the page to be
 * unlocked and open for orders.
 */
import { AnswerAlert, Button, formatUgx, InlineAlert, QuantityStepper, Stack, ThemedText } from '@marevo/ui';
import { type MealChoices, type MealOption, mealChoiceRequired } from '../../records/restaurants/mealOption';
import type { MenuDish } from '../../records/restaurants/restaurantRecord';
import { MealChoicePicker } from '../meals/MealChoicePicker';
import { mealChoiceProblem } from '../meals/mealChoiceProblem';
import { mealOfferKey } from '../meals/mealOfferKey';
import { mealTotal } from './dishPrice';
import type { OpenDish } from './menuState';
import { noticeAtDish } from './noticeAtDish';
import type { RestaurantMenuPage } from './useRestaurantMenu';

/**
 * The upper limit of the stepper, which also accepts typed numbers.
 */
const MOST_MEALS = 50;

interface DishOrderProps {
  page: RestaurantMenuPage;
  dish: MenuDish;
  open: OpenDish;
}

/** The choices for a dish, how many meals, and the way into the cart. */
export function DishOrder({ page, dish, open }: DishOrderProps) {
  const { dispatch, isLocked, canOrder } = page;
  const { merchant_product_id: id, options } = dish;
  const { choices, quantity, showsExtras } = open;
  // If the price, options or another detail in the key has changed since the dish was opened, the
  // old choices may no longer fit. The form then gives way to a button that opens the dish again
  // as it is now.
  if (mealOfferKey(dish) !== open.offerKey) {
    return (
      <Stack gap={3}>
        <InlineAlert tone="warning">This food or its details changed. Check the meal again.</InlineAlert>
        <Button block disabled={isLocked} onPress={() => dispatch({ type: 'dishOpened', dish })}>
          Check meal again
        </Button>
      </Stack>
    );
  }
  // The options are split for display only: the required ones are always in view, the others wait
  // behind a button.
  const required = options.filter(mealChoiceRequired);
  const extras = options.filter((option) => !mealChoiceRequired(option));
  // Checks all options, so a problem in the extras blocks the order and is named even while they
  // are hidden.
  const problem = mealChoiceProblem(options, choices);
  const total = mealTotal(dish, open);
  const notice = noticeAtDish(page.state, dish);
  // Both pickers get the full set of choices, not just their own part. Each hands back a full set,
  // so a change in one keeps what was chosen in the other.
  const picker = {
    value: choices,
    onChange: (next: MealChoices) => dispatch({ type: 'chosen', choices: next }),
    disabled: isLocked,
  };
  return (
    <Stack>
      {required.length > 0 && <MealChoicePicker testID={`dish-options-${id}`} options={required} {...picker} />}
      {extras.length > 0 && (
        <Button
          block
          variant="secondary"
          disabled={isLocked}
          expanded={showsExtras}
          onPress={() => dispatch({ type: 'extrasTapped' })}
        >
          {extrasLabel(extras, open)}
        </Button>
      )}
      {showsExtras && extras.length > 0 && (
        <MealChoicePicker testID={`dish-extras-${id}`} options={extras} {...picker} />
      )}
      <Stack gap={2}>
        <ThemedText variant="subheading" accessibilityRole="header">
          How many meals?
        </ThemedText>
        <QuantityStepper
          value={quantity}
          onChange={(next) => dispatch({ type: 'quantityChosen', quantity: next })}
          max={MOST_MEALS}
          canType
          stepLabels={['One less', 'One more']}
          disabled={isLocked}
        />
      </Stack>
      {problem && <ThemedText accessibilityLiveRegion="polite">{problem}</ThemedText>}
      {total && (
        <Stack gap={1}>
          <ThemedText variant="heading" accessibilityRole="text">{`Food total · ${formatUgx(total.all)}`}</ThemedText>
          <ThemedText variant="bodySmall" tone="muted">
            Usual price. Any offer and delivery fee are confirmed in your cart or at checkout.
          </ThemedText>
        </Stack>
      )}
      <Button
        block
        size="lg"
        testID={`dish-add-${id}`}
        loading={page.isAdding}
        disabled={isLocked || !canOrder || problem !== null || !total}
        onPress={page.add}
      >
        {total ? `Add food · ${formatUgx(total.all)}` : 'Finish choosing food'}
      </Button>
      {notice && <AnswerAlert tone={notice.tone}>{notice.text}</AnswerAlert>}
      {!canOrder && (
        <ThemedText variant="bodySmall" tone="muted">
          {whyNotNow(page)}
        </ThemedText>
      )}
    </Stack>
  );
}

function whyNotNow({ isOffline, isFresh }: RestaurantMenuPage): string {
  // The connection comes first, since neither a newer menu nor an open restaurant would help
  // without it.
  if (isOffline) return 'Connect to the internet to order food.';
  // With a fresh menu the text puts it down to opening hours; otherwise the menu has to be read
  // again first.
  return isFresh ? 'You can order when the restaurant opens.' : 'Check the latest menu before ordering.';
}

function extrasLabel(extras: readonly MealOption[], { showsExtras, choices }: OpenDish): string {
  if (showsExtras) return 'Hide extras and notes';
  // Counts options, not values: two extras under one option and a note of spaces make "1 chosen".
  // An option without an entry counts as not chosen.
  const chosen = extras.filter(({ key }) => {
    const entry = choices[key];
    return typeof entry === 'string' ? entry.trim() !== '' : (entry ?? []).length > 0;
  });
  return chosen.length > 0 ? `Extras and notes (${chosen.length} chosen)` : 'Add extras or a note (optional)';
}

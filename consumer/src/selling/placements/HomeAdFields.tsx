/*
 * Draws the inputs of the advert and, under them, the quote with the button that accepts it. It
 * keeps no state: each edit goes through the view's change, which also drops the quote, so a price
 * on screen belongs to the values above it. Both buttons wait for the same readiness, which covers
 * the chosen item and the amounts.
 */
import { AmountInput, Button, IntoView, Select, Stack, TextInput, ThemedText } from '@marevo/ui';
import type { HomePlacement } from '../../records/selling/advertising';
import { moneyProblems } from './homeAdForm';
import { OwnItemChoice } from './OwnItemChoice';
import type { HomeAdBookingView } from './useHomeAd';

interface HomeAdFieldsProps {
  view: HomeAdBookingView;
  /**
   * Holds at least one entry, since the caller shows the fields only for a list that isn't empty.
   */
  placements: HomePlacement[];
}

/** The advert as the seller wants it, and what it costs. */
export function HomeAdFields({ view, placements }: HomeAdFieldsProps) {
  // With a given listing, a change of section keeps the item. Otherwise it clears the item and the
  // page, because the items are looked up per section.
  const { form, change, canType, isGiven, placement, isReady, running, stage, askPrice, accept } = view;
  const problems = moneyProblems(form);
  // Undefined until a section is chosen, which leaves the label as "Maximum bid (UGX)". With
  // prices of 100 and 2000 it becomes "Maximum bid (UGX 100–2000)".
  const range = placement && ` ${placement.minPrice}–${placement.maxPrice}`;
  return (
    <Stack gap={3}>
      <Select
        label="Home section"
        options={placements.map(({ placementCode: value, label }) => ({ value, label }))}
        value={form.placementCode}
        disabled={!canType}
        onValueChange={(placementCode) => change({ placementCode, ...(!isGiven && { itemId: '', cursor: undefined }) })}
      />
      <TextInput label="Campaign name" value={form.name} editable={canType} onChangeText={(name) => change({ name })} />
      {isGiven ? <ThemedText tone="muted">Selected listing</ThemedText> : <OwnItemChoice view={view} />}
      <AmountInput
        cents
        label={`Maximum bid (UGX${range ?? ''})`}
        value={form.bid}
        error={problems.bid}
        editable={canType}
        onChange={(bid) => change({ bid })}
      />
      <AmountInput
        cents
        label="Total budget (UGX)"
        value={form.budget}
        error={problems.budget}
        editable={canType}
        onChange={(budget) => change({ budget })}
      />
      <Button block variant="secondary" disabled={!isReady} loading={running === 'quote'} onPress={askPrice}>
        Check price
      </Button>
      {stage.at === 'quoted' && (
        <IntoView>
          <Stack gap={2}>
            <ThemedText variant="subheading">{stage.quote.whatYouPay}</ThemedText>
            <ThemedText tone="muted">{stage.quote.neverCharged}</ThemedText>
            <ThemedText>{`Budget: ${stage.quote.budgetText}`}</ThemedText>
            <Button block disabled={!isReady} loading={running === 'create'} onPress={accept}>
              Accept price and create draft
            </Button>
          </Stack>
        </IntoView>
      )}
    </Stack>
  );
}

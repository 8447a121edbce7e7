/*
 * Shows the cards of one answer, then the comparison if anything was chosen, then a way to the
 * next page. The cards come from `result`, while the flags for comparing are worked out from
 * `state` for each card. Going back to restaurants and asking for more are both ordinary
 * `searched` events, so either one also empties the comparison.
 */
import { Button, LongList, Stack, ThemedText } from '@marevo/ui';
import type { BusinessMarketCard, BusinessMarketSearch } from '../../records/business/marketplace';
import { BackTo } from '../page/BackTo';
import { ComparisonCard } from './ComparisonCard';
import { FoundThing } from './FoundThing';
import { foundPrice } from './foundPrice';
import { canCompare, isCompared, type MarketDispatch, type MarketState, typedQuery } from './marketState';

interface FoundThingsProps {
  result: BusinessMarketSearch;
  state: MarketState;
  dispatch: MarketDispatch;
}

/** One page of what a marketplace has. */
export function FoundThings({ result, state, dispatch }: FoundThingsProps) {
  // This query belongs to the answer. The next page repeats it with only the cursor changed, which
  // keeps words, town and restaurant the same.
  const { status, query, cards, nextCursor } = result;
  // Opening a menu leaves the typed fields alone, so they still describe the list of restaurants.
  // With "rice" and the town "kampala" typed, this gives the kind EATS, q "rice" and that town,
  // without a `restaurantId`, and the way back sends just that.
  const restaurants = typedQuery(state);
  return (
    <Stack>
      <ThemedText variant="subheading" accessibilityRole="header">
        {status === 'PREVIEW' ? 'Preview results' : 'Things found'}
      </ThemedText>
      {query.restaurantId && restaurants && (
        <BackTo label="Back to restaurants" onBack={() => dispatch({ type: 'searched', query: restaurants })} />
      )}
      {cards.length === 0 && <ThemedText>No matches. Try another name or town.</ThemedText>}
      <LongList
        rows={cards}
        keyOf={cardId}
        rowHeight={220}
        renderRow={(card) => (
          <FoundThing
            card={card}
            query={query}
            canSave={status === 'DISCOVERY'}
            isCompared={isCompared(state, card)}
            canCompare={canCompare(state, card)}
            dispatch={dispatch}
          />
        )}
      />
      {state.compared.length > 0 && (
        <ComparisonCard
          title="Compare prices"
          note="Check size, condition, options and delivery before deciding."
          rows={state.compared.map((card) => ({
            id: card.id,
            name: card.title,
            facts: [[foundPrice(card), card.seller || card.note].filter(Boolean).join(' · ')],
          }))}
          onClear={() => dispatch({ type: 'comparisonCleared' })}
        />
      )}
      {nextCursor && (
        <Button
          block
          variant="secondary"
          onPress={() => dispatch({ type: 'searched', query: { ...query, cursor: nextCursor } })}
        >
          More results
        </Button>
      )}
    </Stack>
  );
}

/**
 * Defined outside the component, so the list gets the same function at each drawing.
 */
const cardId = ({ id }: BusinessMarketCard) => id;

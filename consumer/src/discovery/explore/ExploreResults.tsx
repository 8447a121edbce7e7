/*
 * Draws the state of one search over all marketplaces: the heading with the choice of town, a
 * question about unclear words, a section for each marketplace, and notes on what is missing. The
 * data comes ready in `explored`; this code decides what to show and passes choices back through
 * callbacks. The shop's answer has a special part, since the area and the budget note are taken
 * from it. `ExploreNotes` adds what concerns connection, failures and an empty result, which can
 * stand below results already found.
 */
import {
  Button,
  EmptyState,
  FoundInView,
  InlineAlert,
  LoadError,
  LoadingSkeleton,
  Row,
  Stack,
  TapShield,
  ThemedText,
  TOKENS,
} from '@marevo/ui';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import type { ConsumerNavigation } from '../../navigation/ConsumerScreen';
import { ShoppingArea } from '../../search/towns/ShoppingArea';
import { searchAreaLabel, searchedOneTown, type TownChoice } from '../../search/towns/townChoice';
import { useFindIt } from '../../search/useFindIt';
import { SPONSORED_DISCLOSURE } from '../../texts/offerComparison';
import { budgetNote } from '../../texts/searchOffer';
import { clarificationQuery } from '../clarification/clarificationPrompt';
import { SearchClarification } from '../clarification/SearchClarification';
import { groupId, type Search } from './ExploreGroup';
import { ExploreSection } from './ExploreSection';
import { SearchAreaNote } from './SearchAreaNote';
import type { Explored } from './useExplore';

interface ExploreResultsProps {
  /**
   * Also reaches the sections, whose "See all" needs the words and the town.
   */
  search: Search;
  explored: Explored;
  /** How often "Search" was tapped. */
  searches: number;
  navigation: ConsumerNavigation;
  /**
   * Gets the complete new text: for a clarification, the choice together with the budget, amount
   * and brand that are kept.
   */
  onSearch: (q: string) => void;
  onTown: (town: TownChoice) => void;
  onHome: () => void;
}

/** What was found, marketplace by marketplace, and what is still missing. */
export function ExploreResults({
  search,
  explored,
  searches,
  navigation,
  onSearch,
  onTown,
  onHome,
}: ExploreResultsProps) {
  const { found, clarification } = explored;
  // Reported by the choice of town, and passed to both `FoundInView` blocks, for results and for
  // none.
  const [isChoosing, setChoosing] = useState(false);
  // A refusal counts as something to show, even without cards. A marketplace with neither gets no
  // section.
  const shown = found.filter(({ cards, refusal }) => cards.length > 0 || refusal);
  // Undefined as long as `found` has no group for the shop. Everything taken from it below must
  // allow for that.
  const shop = found.find(({ group }) => group.key === 'SHOP');
  const scope = shop?.products?.scope;
  // The note counts only what shops offer: "No offers found" would stand above a used fridge that fits the budget.
  const isOnlyElsewhere = shop?.cards.length === 0 && found.some(({ cards }) => cards.length > 0);
  // With no card in the shop and a fridge in the used market, the note is left out. If nothing has
  // cards anywhere, it stays, because then it is true of the whole search.
  const budget = isOnlyElsewhere ? undefined : shop?.products?.budget;
  // Stands under the heading when the shop has no cards, since its section is then normally
  // missing. Otherwise the shop's section shows it.
  const areaNote = searchAreaLabel(scope);
  // Takes both the chosen town and the server's scope, as the server may have searched beyond the
  // town.
  const isOneTown = searchedOneTown(search.cityId, scope);
  // Only cards from a search for products count, and those of FARM are left out. One sponsored
  // card is enough for the disclosure, which is shown once for the whole page.
  const hasSponsored = found.some(
    ({ group, products, cards }) => products && group.key !== 'FARM' && cards.some(({ sponsored }) => sponsored),
  );
  // `searches` is part of the keys below, so that the same words searched again count as a new
  // search: "rice 1" becomes "rice 2", and the choice of town is mounted anew. The key of the
  // `TapShield` lists the question and the groups shown, so it is also mounted anew whenever a
  // section appears or goes.
  return (
    <Stack testID="explore-results" gap={5}>
      <Stack gap={3}>
        <ThemedText variant="heading">{`Results for "${search.q}"`}</ThemedText>
        <Row wrap gap={2} align="flex-start">
          <ShoppingArea key={searches} value={search.cityId} onChange={onTown} onChoosing={setChoosing} />
          <Button variant="secondary" size="sm" icon="close" testID="explore-clear" onPress={onHome}>
            Back to Home
          </Button>
        </Row>
        {shop?.cards.length === 0 && <SearchAreaNote>{areaNote}</SearchAreaNote>}
      </Stack>
      {budget && <ThemedText testID="budget-note">{budgetNote(budget)}</ThemedText>}
      <FoundInView
        search={`${search.q} ${searches}`}
        isFound={shown.length > 0 || clarification !== undefined}
        isChoosing={isChoosing}
      >
        <Stack gap={5}>
          {clarification && (
            <SearchClarification
              value={clarification.prompt}
              presentation={clarification.presentation}
              onChoose={(choice) => onSearch(clarificationQuery(choice, clarification.reply))}
            />
          )}
          {shown.map(({ group, cards, refusal }) => (
            <ExploreSection
              key={groupId(group)}
              group={group}
              cards={cards}
              refusal={refusal}
              areaNote={group === shop?.group ? areaNote : undefined}
              search={search}
              navigation={navigation}
            />
          ))}
          {/* Results that arrive late can push away what is under the finger: the tap must not open something else. */}
          <TapShield key={`${clarification !== undefined} ${shown.map(({ group }) => groupId(group))}`} />
        </Stack>
      </FoundInView>
      {hasSponsored && (
        <ThemedText variant="bodySmall" tone="muted" testID="explore-sponsored-disclosure">
          {SPONSORED_DISCLOSURE}
        </ThemedText>
      )}
      {explored.canSearchAll && (
        <Button variant="secondary" icon="search" testID="explore-search-all" onPress={explored.searchAllVerticals}>
          Search all of Marevo
        </Button>
      )}
      {explored.isLoading && <LoadingSkeleton label="Searching Marevo" />}
      <ExploreNotes
        explored={explored}
        q={search.q}
        searches={searches}
        isOneTown={isOneTown}
        isChoosing={isChoosing}
      />
    </Stack>
  );
}

/**
 * The notes get the words and the count separately, as the words also stand in the title and go to
 * `useFindIt`.
 */
interface ExploreNotesProps {
  explored: Explored;
  q: string;
  searches: number;
  /** Whether only one town was searched: others may have it. */
  isOneTown: boolean;
  /** The list of towns is open. */
  isChoosing: boolean;
}

function ExploreNotes({ explored, q, searches, isOneTown, isChoosing }: ExploreNotesProps) {
  // Called on each drawing, even if nothing is empty, because a hook must not depend on a
  // condition. Its result is the action offered under the empty result.
  const findIt = useFindIt(q);
  // A refusal was already shown as the answer of one marketplace, so the title then speaks only of
  // the others.
  const isRefused = explored.found.some(({ refusal }) => refusal);
  // Used only without a refusal. For "rice" in one town it gives: Nothing in this town matched
  // "rice".
  const nothing = isOneTown ? 'Nothing in this town matched' : 'Nothing on Marevo matched';
  // The notes don't exclude each other: a missing area and a failed search can both be shown, and
  // both use the same retry. A missing area is compared with undefined, as it holds the error
  // itself and not a flag.
  return (
    <>
      {!explored.online && (
        <InlineAlert testID="explore-waiting">
          Waiting for your internet connection. Search will continue when you are online.
        </InlineAlert>
      )}
      {explored.areaRefusal !== undefined && (
        <LoadError compact error={explored.areaRefusal} onRetry={explored.retryFailed} retrying={explored.isRetrying} />
      )}
      {explored.hasFailed && (
        <InlineAlert
          tone="alert"
          title="Some searches could not finish"
          testID="explore-load-error"
          action={{
            label: 'Try again',
            onPress: explored.retryFailed,
            loading: explored.isRetrying,
            testID: 'explore-retry',
          }}
        >
          Check your connection and try again. Results already found are still shown.
        </InlineAlert>
      )}
      <FoundInView search={`${q} ${searches}`} isFound={explored.isEmpty} isEmpty isChoosing={isChoosing}>
        <EmptyState
          compact
          icon="search"
          title={`${isRefused ? 'No matches in the other marketplaces for' : nothing} "${q}"`}
          description={isOneTown ? 'Try another town, or another word.' : 'Try another word.'}
          action={findIt}
          testID="explore-no-results"
          style={styles.nothing}
        />
      </FoundInView>
    </>
  );
}

// Low enough to come into view together with the search box, for another word.
const styles = StyleSheet.create({ nothing: { paddingVertical: TOKENS.space[1] } });

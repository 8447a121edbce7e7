/*
 * Draws one marketplace's part of the results: its title, a button to the rest, and either a row
 * of cards or the reason for a refusal. The cards bring their own drawing, so this code needs to
 * know nothing about products, meals or listings. The section is memoised by the identity of its
 * props: a new array of cards or a new search object draws it again, even with equal contents.
 */
import { Button, Section, SectionBoundary, ThemedText } from '@marevo/ui';
import { Fragment, memo } from 'react';
import type { ConsumerNavigation } from '../../navigation/ConsumerScreen';
import { openScreen } from '../../navigation/openScreen';
import { CardRow } from '../../search/cards/CardRow';
import { VERTICALS } from '../../verticals/verticals';
import { type ExploreGroup, type FoundCard, groupId, type Search } from './ExploreGroup';
import { SearchAreaNote } from './SearchAreaNote';

interface ExploreSectionProps {
  group: ExploreGroup;
  /**
   * Their ids serve as keys, so they must differ within one group.
   */
  cards: readonly FoundCard[];
  /** Why the server does not search here, shown in place of the cards. */
  refusal?: string;
  /**
   * Given only to the shop's section; others get undefined.
   */
  areaNote?: string;
  search: Search;
  navigation: ConsumerNavigation;
}

/** What was found in one marketplace. Drawn again only when that changes. */
export const ExploreSection = memo(({ group, cards, refusal, areaNote, search, navigation }: ExploreSectionProps) => {
  // The group's own title is added to this name, to tell apart several groups of one marketplace.
  const name = VERTICALS.find(({ key }) => key === group.key)?.name ?? '';
  // A refusal takes the place of the cards, while the button depends on the cards alone: without
  // any there is no rest to see.
  return (
    <Section
      title={group.title ? `${name} — ${group.title}` : name}
      testID={`explore-group-${groupId(group)}`}
      actions={
        cards.length > 0 && (
          <Button variant="secondary" size="sm" onPress={() => openScreen(navigation, group.seeAll(search))}>
            {`See all in ${name}`}
          </Button>
        )
      }
    >
      <SearchAreaNote>{areaNote}</SearchAreaNote>
      {refusal ? (
        <ThemedText>{refusal}</ThemedText>
      ) : (
        <SectionBoundary label={name}>
          <CardRow>
            {cards.map(({ id, draw }) => (
              <Fragment key={id}>{draw(navigation)}</Fragment>
            ))}
          </CardRow>
        </SectionBoundary>
      )}
    </Section>
  );
});

/*
 * Lets a member switch between what the business sells and what it usually buys, and shows the
 * cards for the chosen side. One call of `useBusinessCategories` reads the view and runs the
 * writes; its result goes to the cards as `card`, so they share the same choices, busy state and
 * failure. The tabs and the buying side depend on the member's wholesale access.
 */
import { AnswerAlert, Button, InlineAlert, QueryState, Row, Screen, Stack } from '@marevo/ui';
import { useState } from 'react';
import { useBackTo } from '../navigation/useBackTo';
import { useMyCapabilities } from '../session/capabilities';
import { wholesaleAccess } from '../session/wholesaleAccess';
import { ActivityCard } from './ActivityCard';
import { AddCategory } from './AddCategory';
import { BuyingCategories } from './BuyingCategories';
import { SellingCategories } from './SellingCategories';
import { useBusinessCategories } from './useBusinessCategories';

interface BusinessCategoriesProps {
  /** `request` names a category that the member is about to add. */
  route: { params?: { tab?: 'selling' | 'buying'; request?: string } };
}

/**
 * `as const` keeps each `tab` as its literal type, which `setChosen` needs in order to accept it.
 */
const TABS = [
  { tab: 'selling', label: 'Selling' },
  { tab: 'buying', label: 'Wholesale buying' },
] as const;

/** In what a business deals: what it may sell, what it asks to sell, and what it usually buys. */
export function BusinessCategories({ route: { params = {} } }: BusinessCategoriesProps) {
  const { buy } = wholesaleAccess(useMyCapabilities());
  // The route gives just the first tab. Later changes of `params.tab` do not move the member.
  const [chosen, setChosen] = useState(params.tab ?? 'selling');
  const { query, ...work } = useBusinessCategories(params.request);
  // Without the right to buy, the selling side shows even if "buying" was chosen. `chosen` itself
  // is kept, so a route with "buying" takes effect as soon as `buy` turns true.
  const tab = buy ? chosen : 'selling';
  // Asked here without the name of a change. `BuyingCategories` asks by name, to leave out of its
  // own alert a category whose reason already stands here.
  const failure = work.failureOf();
  return (
    <Screen
      title="Business categories"
      subtitle={buy ? 'What you sell and what you buy' : 'What your business sells'}
      back={useBackTo('More')}
      width="reading"
      testID="business-categories-screen"
    >
      <Row wrap gap={2}>
        {TABS.filter((one) => buy || one.tab === 'selling').map((one) => (
          <Button
            key={one.tab}
            variant={one.tab === tab ? 'primary' : 'secondary'}
            selected={one.tab === tab}
            onPress={() => setChosen(one.tab)}
            testID={`bc-tab-${one.tab}`}
          >
            {one.label}
          </Button>
        ))}
      </Row>
      {failure && (
        <AnswerAlert tone="alert" title="Not saved">
          {failure}
        </AnswerAlert>
      )}
      <QueryState query={query} skeleton="cards">
        {(view) => {
          // Built where the view has been loaded, so a card never has to deal with a missing view.
          const card = { ...work, view };
          if (tab === 'buying') return <BuyingCategories card={card} />;
          return (
            <Stack>
              {view.sellingUnrestricted && (
                <InlineAlert title="Choose your selling categories">
                  Your older classification remains available. Add the categories you want to use.
                </InlineAlert>
              )}
              <SellingCategories card={card} />
              <ActivityCard card={card} activity="motors" />
              <ActivityCard card={card} activity="property" />
              <AddCategory card={card} />
            </Stack>
          );
        }}
      </QueryState>
    </Screen>
  );
}

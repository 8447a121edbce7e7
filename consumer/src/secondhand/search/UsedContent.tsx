import { Button, Row, Screen, Stack, ThemedText } from '@marevo/ui';
import { useState } from 'react';
import { CategoryGrid } from '../../catalogue/categories/CategoryGrid';
import { automotivePartsQuery } from '../../discovery/goodsQueries';
import type { ConsumerScreenProps } from '../../navigation/ConsumerScreen';
import { ShoppingArea } from '../../search/towns/ShoppingArea';
import { UsedFilters } from './UsedFilters';
import { UsedResults } from './UsedResults';
import { UsedSearchBox } from './UsedSearchBox';
import { type UsedChoices, usedScope, usedWords } from './usedSearch';
import { useUsedListings } from './useUsedListings';

/** Finds what people sell. */
export function UsedContent({ route: { params = {} }, navigation }: ConsumerScreenProps<'Used'>) {
  const { q: start = '', cityId: town, condition: startCondition, categoryId, title } = params;
  const [choices, setChoices] = useState<UsedChoices>({ q: start, cityId: town, condition: startCondition });
  const [isFiltering, setFiltering] = useState(startCondition !== undefined);
  const scope = usedScope(params);
  const list = useUsedListings({ ...scope, ...choices });
  const words = usedWords(scope, title);
  const { q, cityId, condition, maxPrice } = choices;
  const isMarket = scope.presentation === 'MARKET';
  const isFiltered = condition !== undefined || maxPrice !== undefined;

  const change = (part: Partial<UsedChoices>) => setChoices((now) => ({ ...now, ...part }));
  const clearFilters = () => {
    change({ condition: undefined, maxPrice: undefined });
    setFiltering(false);
  };

  /** The same search in all categories: of all parts, or of all that people sell. */
  const leaveCategory = () =>
    navigation.navigate('Used', {
      q: q || undefined,
      cityId,
      condition,
      presentation: isMarket ? undefined : 'MOTORS',
    });

  return (
    <Screen title={words.title} subtitle="Buy from other people. Collect at a pickup point.">
      <Stack gap={3}>
        <UsedSearchBox
          q={q}
          label={words.searchLabel}
          placeholder={words.placeholder}
          onSearch={(text) => (text === q ? list.readAgain() : change({ q: text }))}
        />
        <ShoppingArea value={cityId} onChange={(chosen) => change({ cityId: chosen })} />
        {isMarket && automotivePartsQuery(q) && (
          <Button
            onPress={() => navigation.navigate('AssetMarket', { vertical: 'MOTORS', motorSection: 'parts', q, cityId })}
          >
            Find spare parts in Motors
          </Button>
        )}
        <Row wrap gap={2}>
          {q !== '' && (
            <Button variant="secondary" size="sm" about={q} onPress={() => change({ q: '' })}>
              Clear search
            </Button>
          )}
          {categoryId && (
            <Button variant="secondary" size="sm" icon={q ? 'search' : 'grid'} onPress={leaveCategory}>
              {q ? 'Search all categories' : 'All categories'}
            </Button>
          )}
          <Button variant="secondary" size="sm" icon="cart" onPress={() => navigation.navigate('UsedCheckout')}>
            My basket
          </Button>
          <Button variant="secondary" size="sm" expanded={isFiltering} onPress={() => setFiltering(!isFiltering)}>
            {isFiltering ? 'Hide filters' : isFiltered ? 'Filters (on)' : 'Filter items'}
          </Button>
        </Row>
      </Stack>
      {isFiltering && <UsedFilters choices={choices} onChange={change} onClear={clearFilters} />}
      {isMarket && !q && !categoryId && <CategoryGrid channel="C2C" />}
      <Stack gap={1}>
        <ThemedText variant="heading">{q ? `Results for "${q}"` : 'Items for sale'}</ThemedText>
        {q && categoryId && <ThemedText tone="muted">{`Only in ${title ?? 'this category'}.`}</ThemedText>}
      </Stack>
      <UsedResults list={list} choices={choices} />
    </Screen>
  );
}

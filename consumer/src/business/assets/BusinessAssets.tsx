/*
 * Holds the register page together: which search runs, which one is shown, and whether the list,
 * the form for a new thing or one open thing fills the page. The forms get the last page that was
 * read as their book.
 */
import { IntoView, Stack, ThemedText } from '@marevo/ui';
import { useState } from 'react';
import { getAssetBook } from '../../api/calls/businessAssets';
import { useBusinessPages } from '../page/useBusinessPages';
import { AddAsset } from './AddAsset';
import { AssetList } from './AssetList';
import { AssetView } from './AssetView';

/**
 * The search is part of the name, so two calls with the same text share the same pages.
 */
const useRegister = (search: string, isWanted = true) =>
  useBusinessPages({
    name: ['assets', search],
    read: (businessId, cursor?: string) => getAssetBook(businessId, search, cursor),
    next: ({ nextCursor }) => nextCursor,
    isWanted,
  });

/** The register of the durable things that the business owns. */
export function BusinessAssets() {
  const [search, setSearch] = useState('');
  // Undefined stands for the list, an object for one open thing.
  const [place, setPlace] = useState<{ assetId: string } | 'add'>();
  const [seenId, setSeenId] = useState<string>();
  const read = useRegister(search);
  // What was found last stays while the next search runs, and after that has failed.
  const [found, setFound] = useState(search);
  // Setting state while rendering makes React render this component again before its children. The
  // comparison ends that: once "gas" has data, `found` becomes "gas" and the next pass sets
  // nothing.
  if (read.data && found !== search) setFound(search);
  // Reads along without starting a search itself; the next page can still be asked for through it.
  const shown = useRegister(found, false);
  const book = shown.data?.pages.at(-1);
  const toList = () => {
    // Keeps the id of the thing that is being left; coming from the form for a new one, there is
    // none.
    setSeenId(typeof place === 'object' ? place.assetId : undefined);
    setPlace(undefined);
  };
  return (
    <Stack gap={3}>
      <ThemedText variant="heading" accessibilityRole="header">
        Things we own
      </ThemedText>
      {place === 'add' ? (
        <AddAsset book={book} onBack={toList} onAdded={(assetId) => setPlace({ assetId })} />
      ) : place ? (
        <IntoView key={place.assetId}>
          <AssetView assetId={place.assetId} book={book} onBack={toList} />
        </IntoView>
      ) : (
        <AssetList
          read={read}
          shown={shown}
          search={search}
          seenId={seenId}
          onSearch={(typed) => {
            // A new search is no return from a thing, so no row may pull the view to itself.
            setSeenId(undefined);
            setSearch(typed);
          }}
          onAdd={() => setPlace('add')}
          onOpen={(assetId) => setPlace({ assetId })}
        />
      )}
    </Stack>
  );
}

import { IntoView, Stack, ThemedText } from '@marevo/ui';
import { useState } from 'react';
import { getAssetBook } from '../../api/calls/businessAssets';
import { useBusinessPages } from '../page/useBusinessPages';
import { AddAsset } from './AddAsset';
import { AssetList } from './AssetList';
import { AssetView } from './AssetView';

/** The register of the durable things that the business owns. */
export function BusinessAssets() {
  const [search, setSearch] = useState('');
  const [place, setPlace] = useState<{ assetId: string } | 'add'>();
  const [seenId, setSeenId] = useState<string>();
  const read = useBusinessPages({
    name: ['assets', search],
    read: (businessId, cursor?: string) => getAssetBook(businessId, search, cursor),
    next: ({ nextCursor }) => nextCursor,
  });
  const book = read.data?.pages.at(-1);
  const toList = () => {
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
          search={search}
          seenId={seenId}
          onSearch={(typed) => {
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

/*
 * Shows the channel switch, the everyday shortcuts, an empty category grid and the full catalogue
 * home. The category trees are put into the query cache before the first render, under the keys
 * that `catalogueTreeKey` makes, and a picture lookup surrounds the whole. The switch has its own
 * state and does not change the other samples.
 */
import {
  CatalogueHome,
  CategoryGrid,
  ChannelSwitch,
  catalogueTreeKey,
  EverydayShortcuts,
  NavigationContainer,
  previewTree,
} from '@marevo/consumer/parts';
import { CategoryPicturesProvider } from '@marevo/ui/catalogue';
import { catalogueThumbnail } from '@marevo/ui/thumbnails';
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { type ComponentProps, useState } from 'react';
import { Sample } from '../../frame/Sample';

/**
 * Builds a fresh cache, so nothing is shared with other pages.
 */
function sampleQueries(): QueryClient {
  const queries = new QueryClient();
  queries.setQueryData(catalogueTreeKey('B2C'), {
    channel: 'B2C',
    vertical: 'SHOP',
    categories: [...previewTree('B2C')],
  });
  // An empty list, unlike a missing entry, says that the tree has loaded and has no categories.
  queries.setQueryData(catalogueTreeKey('C2C'), { channel: 'C2C', vertical: 'MARKET', categories: [] });
  return queries;
}

export function Page() {
  // Passes the function itself, so the cache is built on the first render only.
  const [queries] = useState(sampleQueries);
  const [channel, setChannel] = useState<ComponentProps<typeof ChannelSwitch>['value']>('B2C');
  return (
    <QueryClientProvider client={queries}>
      <CategoryPicturesProvider lookup={catalogueThumbnail} baseUrl={() => ''}>
        <NavigationContainer documentTitle={{ enabled: false }}>
          <Sample name="Shops or people">
            <ChannelSwitch value={channel} onChange={setChannel} />
          </Sample>
          <Sample name="What people buy most often">
            <EverydayShortcuts />
          </Sample>
          <Sample name="No categories">
            <CategoryGrid channel="C2C" />
          </Sample>
          <Sample name="All that the shops sell">
            <CatalogueHome />
          </Sample>
        </NavigationContainer>
      </CategoryPicturesProvider>
    </QueryClientProvider>
  );
}

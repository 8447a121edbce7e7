/*
 * Shows SearchClarification with a known reason and with one the app does not know. Before
 * anything renders, the query cache is filled with a small category tree, and the page wraps its
 * samples in the theme, query and category picture providers.
 */
import { getApiBaseUrl, SearchClarification } from '@marevo/consumer/parts';
import { customerTheme, ThemeProvider } from '@marevo/ui';
import { CategoryPicturesProvider } from '@marevo/ui/catalogue';
import { catalogueThumbnail } from '@marevo/ui/thumbnails';
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { Sample } from '../../frame/Sample';

/**
 * Data put into the cache never becomes stale, so a component that mounts does not fetch it again
 * on that account.
 */
const queries = new QueryClient({ defaultOptions: { queries: { staleTime: Number.POSITIVE_INFINITY } } });
const category = (id: string, name: string) => ({ id, name, children: [] });
// Queries are found by their whole key, so each part must equal the key of the reader. Two of the
// choices below match a category name apart from capitals; engine oil has none here.
queries.setQueryData(['catalogue-tree', 'vertical-isolation-v2', 'B2C', 'SHOP'], {
  channel: 'B2C',
  vertical: 'SHOP',
  categories: [category('food--cooking-oil', 'Cooking oil'), category('food--spices', 'Spices and seasonings')],
});

const nothing = () => undefined;

export function Page() {
  return (
    <ThemeProvider theme={customerTheme}>
      <QueryClientProvider client={queries}>
        <CategoryPicturesProvider lookup={catalogueThumbnail} baseUrl={getApiBaseUrl}>
          <Sample name="With and without a picture">
            <SearchClarification
              value={{
                reason: 'AMBIGUOUS_PRODUCT',
                choices: ['cooking oil', 'spices and seasonings', 'engine oil for motorcycles'],
              }}
              onChoose={nothing}
            />
          </Sample>
          <Sample name="A reason that the app does not know">
            <SearchClarification value={{ reason: 'NEW', choices: ['hair oil'] }} onChoose={nothing} />
          </Sample>
        </CategoryPicturesProvider>
      </QueryClientProvider>
    </ThemeProvider>
  );
}

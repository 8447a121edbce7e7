/*
 * Opens the browse filter drawer in one of several states, each behind its own button. The pressed
 * button's name picks the properties that replace the usual ones, and the draft that the drawer
 * edits is printed as JSON below the buttons.
 */
import { BrowseFilterDrawer } from '@marevo/consumer/parts';
import { Button, customerTheme, ThemedText, ThemeProvider } from '@marevo/ui';
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { type ComponentProps, useState } from 'react';
import { Sample } from '../../frame/Sample';

type DrawerProps = ComponentProps<typeof BrowseFilterDrawer>;

const PHONES: DrawerProps['scope'] = {
  vertical: 'SHOP',
  domain: 'GOODS',
  category: 'mobile-phones-accessories--smartphones',
  title: 'Smartphones',
};

/**
 * Covers each way a filter names its parameters: the price has one for each end, the storage range
 * only a lower one, and the others a single `param`.
 */
const FILTERS: DrawerProps['defs'] = [
  { key: 'price', label: 'Price', type: 'RANGE', param_min: 'price_min', param_max: 'price_max' },
  { key: 'stock', label: 'In stock only', type: 'TOGGLE', param: 'in_stock' },
  {
    key: 'rating',
    label: 'Rating',
    type: 'OPTIONS_SINGLE',
    param: 'ratingMin',
    options: [{ value: '4', label: '4 and up' }],
  },
  {
    key: 'brand',
    label: 'Brand',
    type: 'OPTIONS',
    param: 'attr.brand',
    options: [
      { value: 'simba', label: 'Simba', count: 12 },
      { value: 'zuri', label: 'Zuri', count: 3 },
      { value: 'long', label: 'Nalubaale Telecommunications and Electronics of East Africa', count: 128 },
    ],
  },
  { key: 'storage', label: 'Storage', type: 'RANGE', param_min: 'attr.storage.min', unit: 'GB' },
  { key: 'model', label: 'Model', type: 'TEXT', param: 'attr.model' },
];

/**
 * The names are both the button texts and the lookup keys. Each entry holds only what differs from
 * the normal drawer.
 */
const STATES: Record<string, Partial<DrawerProps>> = {
  'All kinds of filters': {},
  'No filters': { defs: [] },
  Loading: { ready: false },
  'Not loaded': { ready: false, failed: true },
};

export function Page() {
  const [queries] = useState(() => new QueryClient());
  // The name of the open state; undefined means closed.
  const [open, setOpen] = useState<string>();
  // Kept outside the drawer, so a draft survives closing and carries over to the next state
  // opened.
  const [draft, setDraft] = useState<DrawerProps['draft']>({});
  // Also used for applying and retrying, so both only close the drawer and keep the draft.
  const close = () => setOpen(undefined);
  // The state is spread last in the drawer, or `defs`, `ready` and `failed` would undo it. While
  // closed, the lookup gives undefined, which spreads to nothing.
  return (
    <QueryClientProvider client={queries}>
      <Sample name="Open a drawer">
        {Object.keys(STATES).map((name) => (
          <Button key={name} variant="secondary" onPress={() => setOpen(name)}>
            {name}
          </Button>
        ))}
        <ThemedText testID="draft">{JSON.stringify(draft)}</ThemedText>
      </Sample>
      <ThemeProvider theme={customerTheme}>
        <BrowseFilterDrawer
          open={open !== undefined}
          onClose={close}
          defs={FILTERS}
          ready
          failed={false}
          onRetry={close}
          draft={draft}
          setDraft={setDraft}
          onApply={close}
          onReset={() => setDraft({})}
          scope={PHONES}
          {...STATES[open ?? '']}
        />
      </ThemeProvider>
    </QueryClientProvider>
  );
}

/*
 * Lays out the filters by how they are operated: the price range and the switches are set in
 * place, while the remaining rows lead to a filter's own choices through `onOpen`. The category
 * and the location row are shown even when the category has no filters. Whatever is set here goes
 * into the shared draft, so it is still there after a visit to another filter.
 */
import { Badge, Divider, Stack, ThemedText } from '@marevo/ui';
import { SwitchRow } from '@marevo/ui/SwitchRow';
import { useState } from 'react';
import type { BrowseSelection } from '../../api/calls/browse';
import type { BrowseDomain } from '../../records/discovery/DiscoveryOffer';
import type { FilterDefinition, FilterValues } from '../../records/discovery/filterDefinition';
import { ShoppingArea } from '../../search/towns/ShoppingArea';
import { BoundFields } from './BoundFields';
import { DrawerRow } from './DrawerRow';
import { filterSections, filterSummary } from './filterSections';
import { withValue } from './filterValues';

interface FilterOverviewProps {
  filters: readonly FilterDefinition[];
  draft: FilterValues;
  setDraft: (draft: FilterValues) => void;
  /** Opens the choices of the filter with this key. */
  onOpen: (key: string) => void;
  scope: BrowseSelection;
}

/**
 * Domains that are not listed fall back to "Seller location".
 */
const LOCATION_LABELS: Partial<Record<BrowseDomain, string>> = {
  MEAL: 'Restaurant location',
  ASSET: 'Listing location',
};

/** All filters of a category at a glance. */
export function FilterOverview({ filters, draft, setDraft, onOpen, scope }: FilterOverviewProps) {
  // Kept here and not in the draft, so the list of towns is folded again after the customer has
  // opened a filter and come back.
  const [choosesTown, setChoosesTown] = useState(false);
  // The price, the switches and the four-star filter are taken out by filterSections; `rows` holds
  // what is drawn as a row with a summary.
  const { price, switches, hasFourStars, rows } = filterSections(filters);
  // A switch that is turned off passes undefined, not "false". It reads as on only when the draft
  // holds exactly "true", or "4" for the stars, so a `ratingMin` of "3" leaves the star switch
  // off.
  const set = (key: string, value?: string) => setDraft(withValue(draft, key, value));
  // The draft holds just the town's id, hence the row says "Selected" and not the name. Without
  // one it says "Automatic".
  const town = draft.city_id;
  return (
    <>
      {price && (
        <Stack gap={2}>
          <ThemedText variant="subheading">{price.label}</ThemedText>
          <BoundFields filter={price} draft={draft} setDraft={setDraft} />
        </Stack>
      )}
      {switches.map(({ key, label, param = key }) => (
        <SwitchRow
          key={key}
          label={label}
          on={draft[param] === 'true'}
          onChange={(on) => set(param, on ? 'true' : undefined)}
        />
      ))}
      {hasFourStars && (
        <SwitchRow
          text="★★★★ & up"
          label="Four stars and above"
          on={draft.ratingMin === '4'}
          onChange={(on) => set('ratingMin', on ? '4' : undefined)}
        />
      )}
      <Divider />
      <Stack gap={2}>
        <ThemedText variant="subheading">Selected category</ThemedText>
        <Badge>{scope.title}</Badge>
      </Stack>
      <DrawerRow
        label={LOCATION_LABELS[scope.domain] ?? 'Seller location'}
        value={town ? 'Selected' : 'Automatic'}
        expanded={choosesTown}
        onPress={() => setChoosesTown(!choosesTown)}
      />
      {choosesTown && <ShoppingArea value={town} onChange={(chosen) => set('city_id', chosen)} />}
      {rows.map((filter) => (
        <DrawerRow
          key={filter.key}
          label={filter.label}
          accessibilityLabel={`Filter by ${filter.label}`}
          value={filterSummary(filter, draft)}
          onPress={() => onOpen(filter.key)}
        />
      ))}
      {filters.length === 0 && (
        <ThemedText tone="muted">{`No additional filters are available for ${scope.title}.`}</ThemedText>
      )}
    </>
  );
}

/*
 * Lists the things found in the register, with a search field, a button to add one and a notice
 * about a new thing that was not saved. `read` belongs to the latest search and tells whether it
 * is loading or has failed. `shown` supplies the rows, the permissions and the further pages. The
 * two differ while another search runs or after it has failed. Typing changes only the text kept
 * here, until `find` passes it up.
 */
import {
  AnswerAlert,
  Button,
  Card,
  failureOf,
  IntoView,
  LoadError,
  LoadingSkeleton,
  SearchField,
  Stack,
  ThemedText,
} from '@marevo/ui';
import { Fragment, useReducer, useState } from 'react';
import type { AssetRow, BusinessAssetBook } from '../../records/business/assets';
import { NextPage } from '../../shared/NextPage';
import type { useBusinessPages } from '../page/useBusinessPages';
import { useNewAsset } from './AddAsset';
import { ASSET_CATEGORY_LABELS, ASSET_CONDITION_LABELS, ASSET_STATUS_LABELS, labelIn } from './assetWords';

type Register = ReturnType<typeof useBusinessPages<BusinessAssetBook, string>>;

interface AssetListProps {
  /** The search that was asked for last. */
  read: Register;
  /** The last search that was answered. */
  shown: Register;
  /**
   * The text that `read` was made for, not what stands in the field now.
   */
  search: string;
  /** The thing that the user has just looked at comes back into view. */
  seenId?: string;
  onSearch: (search: string) => void;
  onAdd: () => void;
  onOpen: (assetId: string) => void;
}

export function AssetList({ read, shown, search, seenId, onSearch, onAdd, onOpen }: AssetListProps) {
  // Tells of a new thing that could not be saved after the user had left its form.
  const { form, sending } = useNewAsset();
  // The name as typed in the unsaved form; it serves only the notice below.
  const { name } = form.values;
  // Starts from the current search, so the words that found a thing are still there on the way
  // back from it.
  const [typed, setTyped] = useState(search);
  const { data, error, isFetching, refetch, isFetchingNextPage } = read;
  // Pages are joined in the order in which they were read.
  const assets = shown.data?.pages.flatMap((page) => page.assets) ?? [];
  // Goes up with each submitted search, so the search field gets a new number even when the text
  // is the same.
  const [searches, countSearch] = useReducer((count: number) => count + 1, 0);
  // The same text again would change nothing in the parent and so start no request; it is read
  // anew instead. After "gas", a second tap on "gas" refetches, while "van" goes to onSearch.
  const find = () => {
    countSearch();
    if (typed === search) void refetch();
    else onSearch(typed);
  };
  return (
    <Stack gap={3} evenButtons>
      {shown.data?.pages.at(-1)?.permissions.includes('assets.manage') && (
        <Button icon="plus" onPress={onAdd}>
          Add something we own
        </Button>
      )}
      {(sending.failure || sending.isUnclear) && (
        <AnswerAlert tone="warning" action={{ label: 'Open it', onPress: onAdd }}>
          {sending.isUnclear ? `${name} may have been saved. Open it to be sure.` : `${name} was not saved.`}
        </AnswerAlert>
      )}
      <SearchField
        label="Find by name or number"
        value={typed}
        onChangeText={setTyped}
        onSubmit={find}
        search={searches}
      />
      <Button variant="secondary" loading={isFetching && !isFetchingNextPage} onPress={find}>
        Find things
      </Button>
      {!data && isFetching && assets.length === 0 && <LoadingSkeleton rows={3} />}
      {error && <LoadError compact {...failureOf(read)} />}
      {data && assets.length === 0 && <ThemedText tone="muted">No matching things yet.</ThemedText>}
      {assets.map((asset) => {
        // The wrapper is picked per row, so at most the row that was just open asks to be scrolled
        // to.
        const Place = asset.id === seenId ? IntoView : Fragment;
        return (
          <Place key={asset.id}>
            <ThingRow asset={asset} onOpen={onOpen} />
          </Place>
        );
      })}
      <NextPage list={shown} label="See more" />
    </Stack>
  );
}

interface ThingRowProps extends Pick<AssetListProps, 'onOpen'> {
  asset: AssetRow;
}

/**
 * `about` puts the name into the label of the button, as in "See item: Gas cooker", so that the
 * buttons of several rows can be told apart when read aloud.
 */
const ThingRow = ({ asset: { id, name, category, status, condition, source }, onOpen }: ThingRowProps) => (
  <Card>
    <Stack gap={2}>
      <ThemedText variant="subheading">{`${name} · ${labelIn(ASSET_CATEGORY_LABELS, category)}`}</ThemedText>
      <ThemedText>
        {`${labelIn(ASSET_STATUS_LABELS, status)} · ${labelIn(ASSET_CONDITION_LABELS, condition)}`}
      </ThemedText>
      {source === 'TEST_WHOLESALE' && (
        <ThemedText variant="bodySmall">Development purchase — not a real asset</ThemedText>
      )}
      <Button variant="secondary" about={name} onPress={() => onOpen(id)}>
        See item
      </Button>
    </Stack>
  </Card>
);

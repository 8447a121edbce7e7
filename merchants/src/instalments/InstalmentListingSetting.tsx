/*
 * Puts a card on an item's page with a switch that takes the item out of paying bit by bit.
 * Setting reads the exclusion through useLive and hands it to Exclusion, which saves a change
 * through useCardWrites. The switch keeps no state of its own: it shows the value last read, so it
 * moves only when a read brings a new one.
 */
import { Card, failureOf, LoadError, Stack, ThemedText } from '@marevo/ui';
import { SwitchRow } from '@marevo/ui/SwitchRow';
import { getInstalmentExclusion, saveInstalmentExclusion } from '../api/calls/instalments';
import type { InstalmentExclusion } from '../records/Instalments';
import { useAuth } from '../session/MerchantAuthContext';
import { useCardWrites } from '../session/useCardWrites';
import { FailedChange } from './FailedChange';
import { type Live, useLive } from './useLive';

interface InstalmentListingSettingProps {
  /** Such as "wholesale". */
  kind: string;
  id: string;
}

/** On an item's own page: lets the shop take only full payment for it. */
export function InstalmentListingSetting({ kind, id }: InstalmentListingSettingProps) {
  const { session } = useAuth();
  // A new session token or another item mounts a fresh Setting, so no state carries over.
  // JSON.stringify keeps the parts apart: simply joined, "a" + "bc" and "ab" + "c" would give the
  // same key.
  return session && <Setting key={JSON.stringify([session.token, kind, id])} kind={kind} id={id} />;
}

function Setting(listing: InstalmentListingSettingProps) {
  const live = useLive({
    name: ['listing', listing.kind, listing.id],
    read: () => getInstalmentExclusion(listing),
  });
  const { data, isError } = live.query;
  // An error while offline does not count, so without data the card stays away. If a later read
  // fails online, the error stands above the setting that was read before.
  const failed = live.online && isError;
  if (!data && !failed) return null;
  return (
    <Card>
      <Stack gap={3}>
        <ThemedText variant="heading">Pay bit by bit</ThemedText>
        {failed && <LoadError compact {...failureOf(live.query)} />}
        {data && <Exclusion exclusion={data} listing={listing} live={live} />}
      </Stack>
    </Card>
  );
}

interface ExclusionProps {
  exclusion: InstalmentExclusion;
  listing: InstalmentListingSettingProps;
  live: Live<InstalmentExclusion>;
}

function Exclusion({ exclusion, listing, live }: ExclusionProps) {
  const { instalment_excluded: isExcluded, instalment_exclusion_version: version } = exclusion;
  const work = useCardWrites({ record: ['instalment-listing', listing.kind, listing.id], query: live.query });
  const exclude = (excluded: boolean) =>
    void work.write({
      name: 'exclude',
      sends: excluded,
      // Takes the version from the record that `write` passes as `now`, or from the one on screen
      // if it passes none.
      send: ({ now = exclusion }) =>
        saveInstalmentExclusion(listing, { excluded, expectedVersion: now.instalment_exclusion_version }),
      // Looks at the value alone, so the wish also counts as met if somebody else made the same
      // change. isAsSeen looks at the version instead, and any newer one fails it.
      isDone: (now) => now.instalment_excluded === excluded,
      isAsSeen: (now) => now.instalment_exclusion_version === version,
    });
  return (
    <>
      <SwitchRow
        label="Pay in full only for this item"
        on={isExcluded}
        disabled={!live.ready || work.busy}
        onChange={exclude}
      />
      <ThemedText tone="muted">
        {`${isExcluded ? 'This item is excluded.' : 'Uses your store setting.'} Changes apply to new purchases.`}
      </ThemedText>
      <FailedChange work={work} live={live} check="Check latest setting" />
    </>
  );
}

/*
 * Switches between a summary of the shop and the editor of one section. It owns the read, the
 * writes and the open section, and hands the same `work` to the editor, so the outcome of a save
 * outlives the editor that started it. A shop whose profile is missing or not active gets a notice
 * and no buttons.
 */
import { AnswerAlert, InlineAlert, QueryState, Stack, ThemedText, useNetworkStatus } from '@marevo/ui';
import { useState } from 'react';
import type { SellerShop } from '../../records/SellerProfile';
import { SectionEditor } from './SectionEditor';
import { ShopSummary } from './ShopSummary';
import type { ShopSection } from './shopForm';
import { type SellerShopWork, useSellerShop } from './useSellerShop';

/** How the shop sells wholesale: what it says of itself, its rules for orders, and delivery. Each is saved by itself. */
export function ProfileCard() {
  const work = useSellerShop();
  return (
    <QueryState query={work.query} skeleton={<ThemedText tone="muted">Opening your shop…</ThemedText>}>
      {(shop) => <ShopSettings shop={shop} work={work} />}
    </QueryState>
  );
}

interface ShopSettingsProps {
  shop: SellerShop;
  work: SellerShopWork;
}

function ShopSettings({ shop, work }: ShopSettingsProps) {
  const { query, writes } = work;
  const { online } = useNetworkStatus();
  // Undefined means that the summary is shown.
  const [section, setSection] = useState<ShopSection>();
  // Clears the last outcome first, so that an old "Saved." or failure does not stand above the
  // newly opened section.
  const open = (next: ShopSection) => {
    writes.forgetOutcome();
    setSection(next);
  };
  const { profile } = shop;
  // The optional chaining sends a null profile down this path too, and below it the compiler knows
  // that `profile` exists.
  if (profile?.status !== 'ACTIVE') {
    return <InlineAlert>Wholesale selling is not approved right now. Contact Marevo Support.</InlineAlert>;
  }
  // Why a save failed that the user did not wait for.
  const failure = section ? undefined : writes.failureOf('save');
  // Locked during a refetch or after a failed read as well, so that no edit starts from a profile
  // that may be outdated.
  const isLocked = !online || query.isFetching || query.isError || writes.busy;
  return (
    <Stack>
      {writes.isDone('save') && <AnswerAlert>Saved.</AnswerAlert>}
      {failure && <AnswerAlert tone="alert">{failure}</AnswerAlert>}
      {section ? (
        <SectionEditor
          section={section}
          profile={profile}
          work={work}
          isLocked={isLocked}
          onClose={() => setSection(undefined)}
        />
      ) : (
        <ShopSummary shop={shop} profile={profile} isLocked={isLocked} onOpen={open} />
      )}
      {!online && <InlineAlert tone="warning">Connect to change your shop settings.</InlineAlert>}
    </Stack>
  );
}

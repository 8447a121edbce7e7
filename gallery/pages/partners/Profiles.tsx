/*
 * Draws the profile editor that a tab or the address names, inside a partner app of the kind that
 * the editor belongs to. `Page` looks the name up in `EDITORS`, which pairs the app with a
 * function that draws the editor.
 */
import { Tabs, ThemedText } from '@marevo/ui';
import { FacilityProfileEditor, MerchantBusinessProfile, RiderProfileEditor } from '@marevo/ui/partners';
import { type ComponentProps, type ReactNode, useState } from 'react';
import { PartnerApp } from '../../frame/PartnerApp';

interface Editor {
  app: ComponentProps<typeof PartnerApp>['app'];
  draw: () => ReactNode;
}

/**
 * Opening the payouts would lead to another page, so a line of text takes the editor's place.
 * There is no way back from it but a new `Merchant`.
 */
function Merchant({ restaurant }: { restaurant?: boolean }) {
  const [hasLeft, setHasLeft] = useState(false);
  if (hasLeft) return <ThemedText variant="heading">This leads to the payout account.</ThemedText>;
  return <MerchantBusinessProfile restaurant={restaurant} onOpenPayouts={() => setHasLeft(true)} />;
}

const EDITORS: Record<string, Editor> = {
  Merchant: { app: 'MERCHANT', draw: () => <Merchant /> },
  Restaurant: { app: 'MERCHANT', draw: () => <Merchant restaurant /> },
  Rider: { app: 'RIDER', draw: () => <RiderProfileEditor /> },
  Facilities: { app: 'PARTNER_ORG_USER', draw: () => <FacilityProfileEditor /> },
  'Without payouts': { app: 'PARTNER_ORG_USER', draw: () => <FacilityProfileEditor showPayoutAccounts={false} /> },
};

/** What approved partners change of themselves. The editor may stand in the address: `&editor=Rider`. */
export function Page() {
  // The name is also the `key` of `PartnerApp`. Merchant and Restaurant share one app, and the key
  // keeps state such as `hasLeft` from passing between them.
  const [name, setName] = useState(new URLSearchParams(window.location.search).get('editor') ?? 'Merchant');
  const { app, draw } = EDITORS[name] as Editor;
  return (
    <>
      <Tabs
        tabs={Object.keys(EDITORS).map((key) => ({ key, label: key }))}
        active={name}
        onChange={setName}
        accessibilityLabel="Editor"
      />
      <PartnerApp key={name} app={app} situation="approved partner">
        {draw}
      </PartnerApp>
    </>
  );
}

/*
 * Chooses what a member sees of wholesale selling. A business without access gets the request for
 * approval or a message. Past that check, a link to one product leads straight to its buyer
 * prices; otherwise a manager gets tabs and other members get links. The card for buyers comes
 * through `useMerchantTools` and may be absent, in which case its place stays blank.
 */
import { Button, Covered, InlineAlert, Stack, Tabs } from '@marevo/ui';
import { type ComponentProps, useState } from 'react';
import { useMerchantNavigation } from '../navigation/MerchantNavigation';
import { type MerchantTools, useMerchantTools } from '../navigation/MerchantTools';
import { useMyCapabilities, useMyPermissions } from '../session/capabilities';
import { wholesaleAccess } from '../session/wholesaleAccess';
import { OffersCard } from './goods/OffersCard';
import { LegacyWholesaleApplication } from './shop/LegacyWholesaleApplication';
import { ProfileCard } from './shop/ProfileCard';

/**
 * A key is what `initialTab` may name and what the `Covered` conditions below compare with. If one
 * is renamed here alone, pressing its tab covers all three contents.
 */
const TABS = [
  { key: 'buyers', label: 'My buyers' },
  { key: 'settings', label: 'My shop' },
  { key: 'existing', label: 'Sell existing goods' },
];

type SellSectionProps = ComponentProps<NonNullable<MerchantTools['SellSection']>>;

/** The selling side of wholesale, as far as the business and its member may see it. */
export function SellSection({ initialTab, focused }: SellSectionProps) {
  const capabilities = useMyCapabilities();
  // Unknown permissions count as none, so nobody is taken for a manager before they are known.
  const permissions = useMyPermissions() ?? [];
  const { BuyersCard } = useMerchantTools();
  const features = capabilities?.features ?? [];
  const isManager = permissions.includes('wholesale.manage');
  // The member's permission is not enough: the business needs the feature too.
  const mayManage = isManager && features.includes('wholesale.supply.manage');

  // Checked before `focused`, so a link to one product ends here as well when the business can't
  // sell.
  if (!wholesaleAccess(capabilities).sell) {
    if (isManager && features.includes('wholesale.apply')) return <LegacyWholesaleApplication />;
    return (
      <InlineAlert>
        Wholesale selling is not available for this account. Contact Marevo Support if you need help.
      </InlineAlert>
    );
  }
  if (focused) {
    if (!mayManage) return <InlineAlert>You cannot change buyer prices.</InlineAlert>;
    return BuyersCard && <BuyersCard focused={focused} />;
  }
  return mayManage ? <SellingTools initialTab={initialTab} /> : <SellingLinks features={features} />;
}

function SellingTools({ initialTab }: Pick<SellSectionProps, 'initialTab'>) {
  const { open } = useMerchantNavigation();
  const { BuyersCard } = useMerchantTools();
  // `initialTab` counts at the first render alone; a later change of it does not move the user. An
  // unknown key such as "x" finds no tab and gives 'buyers'.
  const [tab, setTab] = useState(TABS.find(({ key }) => key === initialTab)?.key ?? 'buyers');
  return (
    <Stack>
      <Button block variant="secondary" icon="boxes" onPress={() => open('MyListings')}>
        My Store
      </Button>
      <Tabs tabs={TABS} active={tab} onChange={setTab} accessibilityLabel="Wholesale selling tools" />
      {/* All tabs stay, so that what the user typed in one is still there after a look at another. */}
      <Covered isCovered={tab !== 'buyers'}>{BuyersCard && <BuyersCard />}</Covered>
      <Covered isCovered={tab !== 'settings'}>
        <ProfileCard />
      </Covered>
      <Covered isCovered={tab !== 'existing'}>
        <OffersCard />
      </Covered>
    </Stack>
  );
}

/** For members who don't manage the wholesale side. */
function SellingLinks({ features }: { features: readonly string[] }) {
  // The links depend on features of the business, not on the member's permissions. With neither
  // feature the Stack is empty.
  const { open } = useMerchantNavigation();
  return (
    <Stack>
      {features.includes('wholesale.supply.orders') && (
        <Button
          block
          size="lg"
          variant="secondary"
          icon="receipt"
          onPress={() => open('Orders', { activity: 'WHOLESALE' })}
        >
          Orders
        </Button>
      )}
      {features.includes('inventory.manage') && (
        <Button block variant="secondary" icon="boxes" onPress={() => open('Inventory')}>
          Stock
        </Button>
      )}
    </Stack>
  );
}

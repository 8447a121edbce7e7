/*
 * Offers the two tasks an agent starts from: inviting people and serving customers. It holds no
 * state and opens no screen itself; each tile calls the function it was given.
 */
import { BRAND_NAMES } from '@marevo/ui/brandNames';
import { HomeAction } from './HomeAction';
import { HomeTitle } from './HomeTitle';

export function AgentHome({ onInvite, onCustomers }: { onInvite: () => void; onCustomers: () => void }) {
  return (
    <>
      <HomeTitle title="What do you want to do?" />
      <HomeAction
        title="Invite & Earn"
        description={`Invite customers, merchants, delivery and ${BRAND_NAMES.pickupPartners}. See your rewards.`}
        icon="gift"
        onPress={onInvite}
      />
      <HomeAction
        title="Buy & Sell for People"
        description="Find or add a customer. See their orders."
        icon="bag"
        onPress={onCustomers}
      />
    </>
  );
}

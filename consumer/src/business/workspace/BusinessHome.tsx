/*
 * Shows the activity, place and role from the account of the open business, then buttons into its
 * pages. Each button stands behind `mayOpen`, so a member without the permission does not see it.
 * A press only hands the page key to `onOpen`; the frame then changes the page.
 */
import { Button, Card, Stack, ThemedText } from '@marevo/ui';
import { useOpenBusiness } from '../page/OpenBusinessContext';
import type { BusinessPageProps } from './BusinessPageProps';

/** What the business is, and the ways into its work. */
export function BusinessHome({ mayOpen, onOpen }: BusinessPageProps) {
  // Any role but OWNER reads as member. The buttons do not go by the role but by `mayOpen`, which
  // the frame works out from the permissions. They pass no `startFind`, so in `Workspace` it
  // becomes false.
  const { activity, location, role } = useOpenBusiness().account;
  return (
    <Stack gap={3} evenButtons>
      <Card>
        <Stack gap={1}>
          <ThemedText variant="subheading">{activity}</ThemedText>
          <ThemedText>{location}</ThemedText>
          <ThemedText tone="muted">
            {role === 'OWNER' ? 'You own this business account' : 'You are a member of this business'}
          </ThemedText>
        </Stack>
      </Card>
      {mayOpen('marketplace') && (
        <Button icon="search" onPress={() => onOpen('marketplace')}>
          Find things for your business
        </Button>
      )}
      {mayOpen('wholesale') && (
        <Button variant="secondary" icon="store" onPress={() => onOpen('wholesale')}>
          Buy wholesale
        </Button>
      )}
      {mayOpen('buying') && (
        <Button variant="secondary" onPress={() => onOpen('buying')}>
          Request or approve purchases
        </Button>
      )}
      {mayOpen('buying') && (
        <ThemedText variant="bodySmall" tone="muted">
          You can prepare buying requests and set money aside.
        </ThemedText>
      )}
      {mayOpen('orders') && (
        <Button variant="secondary" onPress={() => onOpen('orders')}>
          Orders and deliveries
        </Button>
      )}
      {mayOpen('finance') && (
        <Button variant="secondary" onPress={() => onOpen('finance')}>
          Money and records
        </Button>
      )}
      {mayOpen('assets') && (
        <Button variant="secondary" onPress={() => onOpen('assets')}>
          Things we own
        </Button>
      )}
    </Stack>
  );
}

import { type AssistedCommerceProps, Button, Screen, ScreenContainer } from '@marevo/ui';

/** The entry of this feature set: one customer, for the time of one assistance context. */
export function ConsumerCommerce({ name, onExit }: AssistedCommerceProps) {
  return (
    <ScreenContainer>
      <Screen title={name} subtitle="Shopping for">
        <Button variant="secondary" onPress={onExit}>
          Back to Agent
        </Button>
      </Screen>
    </ScreenContainer>
  );
}

/*
 * Lets only a signed-in customer with a full session and a well-formed business id through to the
 * workspace; others get a way to their businesses.
 */
import { Button, InlineAlert, Screen } from '@marevo/ui';
import type { ConsumerScreenProps } from '../../navigation/ConsumerScreen';
import { useAuth } from '../../session/ConsumerAuthContext';
import { validBusinessId } from '../businessIdentity';
import { Workspace } from './Workspace';

/** Where the members of a business work on it. */
export function BusinessWorkspace({ navigation, route }: ConsumerScreenProps<'BusinessWorkspace'>) {
  const { session } = useAuth();
  const { businessId } = route.params;
  if (!session || session.provisional || !validBusinessId(businessId)) {
    return (
      <Screen title="Marevo Business" width="reading">
        <InlineAlert tone="warning">Open a business account to continue.</InlineAlert>
        <Button onPress={() => navigation.replace('BusinessAccounts')}>My businesses</Button>
      </Screen>
    );
  }
  // Another customer or business changes the key, so React builds the frame afresh and no page or
  // typed text carries over.
  return <Workspace key={`${session.customerId} ${businessId}`} businessId={businessId} navigation={navigation} />;
}

/*
 * Lets only a customer with a full session reach the business accounts: without a session, or with
 * a provisional one, a sign-in notice stands in their place.
 */
import { Button, Screen, ThemedText } from '@marevo/ui';
import type { ConsumerScreenProps } from '../../navigation/ConsumerScreen';
import { useAuth } from '../../session/ConsumerAuthContext';
import { BusinessAccountScreen } from './BusinessAccountScreen';

/** Shows the customer's businesses, or asks for a sign-in first. */
export function BusinessAccounts({ navigation }: ConsumerScreenProps<'BusinessAccounts'>) {
  const { session } = useAuth();
  // Replaces the whole stack, so no business page stays below Home.
  const goHome = () => navigation.reset({ routes: [{ name: 'Home' }] });
  if (session && !session.provisional) {
    // The key remounts the screen for another customer, which drops an open form.
    return <BusinessAccountScreen key={session.customerId} navigation={navigation} onHome={goHome} />;
  }
  return (
    <Screen title="Marevo Business" back={{ label: 'Back', onPress: goHome }} width="reading">
      <ThemedText>Sign in with Google to create or open a business account.</ThemedText>
      <Button onPress={goHome}>Back to my account</Button>
    </Screen>
  );
}

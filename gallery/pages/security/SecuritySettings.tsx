/*
 * Shows the security settings twice: alone, for this phone, and inside a provider for an account
 * whose state is picked with buttons. The accounts come from `securityApi`, one for each name. A
 * last sample raises a step-up challenge and tells how it was answered.
 */
import { Button, resolveAuthChallenge, SecurityProvider, SecuritySettings, ThemedText } from '@marevo/ui';
import { useState } from 'react';
import { View } from 'react-native';
import { Sample } from '../../frame/Sample';
import { securityApi } from '../../frame/securityApi';

/**
 * Made once, when the module loads, so going back to a name hands over the same object as before.
 */
const ACCOUNTS = {
  'No lock': securityApi(),
  'App PIN': securityApi({ method: 'APP_PIN' }),
  'Nothing can be saved': securityApi({
    method: 'DEVICE_UNLOCK',
    refused: { '/auth/security/method': 'Too many changes today. Try again tomorrow.', '/auth/security/secret': '' },
  }),
  'The lock cannot be read': securityApi({ refused: { '/auth/security': '' } }),
};

export function Page() {
  // The name is also the `key` of the provider. Another account therefore builds the provider and
  // its settings anew, and nothing read for the last account stays on the screen.
  const [account, setAccount] = useState<keyof typeof ACCOUNTS>('No lock');
  const [answer, setAnswer] = useState('');
  // Raises the challenge directly, with no refused request behind it. The answer only chooses the
  // text; no call follows.
  const stepUp = async () => {
    const confirmed = await resolveAuthChallenge({ kind: 'STEP_UP', action: 'pay out', methods: ['APP_PIN', 'CODE'] });
    setAnswer(confirmed ? 'The call is sent again.' : 'The call has failed.');
  };
  return (
    <>
      <Sample name="For this phone only">
        <SecuritySettings />
      </Sample>
      <Sample name="For the account" row>
        {(Object.keys(ACCOUNTS) as (keyof typeof ACCOUNTS)[]).map((name) => (
          <Button
            key={name}
            size="sm"
            variant={name === account ? 'primary' : 'secondary'}
            onPress={() => setAccount(name)}
          >
            {name}
          </Button>
        ))}
      </Sample>
      <View style={{ minHeight: 640 }}>
        <SecurityProvider key={account} api={ACCOUNTS[account]}>
          <SecuritySettings />
        </SecurityProvider>
      </View>
      <Sample name="The server wants to know that it is you">
        <Button variant="secondary" onPress={() => void stepUp()}>
          Pay out
        </Button>
        <ThemedText>{answer}</ThemedText>
      </Sample>
    </>
  );
}

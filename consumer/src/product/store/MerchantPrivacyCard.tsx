import { AnswerAlert, Button, Card, errorMessage, Stack, ThemedText } from '@marevo/ui';
import { useOneAction } from '@marevo/ui/writes';
import { queryOptions, useQuery, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { getMerchantPreferences, setMerchantPreference } from '../../api/calls/merchants';

/** What the customer lets this shop know and send. It shows what the server holds, never what was only tapped. */
export function MerchantPrivacyCard({ merchantId }: { merchantId: string }) {
  const queries = useQueryClient();
  const { data: preferences } = useQuery(merchantPreferencesQuery);
  const { running, busy, run } = useOneAction();
  const [error, setError] = useState<unknown>();
  if (!preferences) return null;
  const mine = preferences.find(({ merchant_id }) => merchant_id === merchantId);
  const isPhoneShared = mine?.phone_shared === true;
  const getsOffers = mine?.marketing_consent === true;

  const change = (choice: Parameters<typeof setMerchantPreference>[1]) =>
    void run(Object.keys(choice).join(), async () => {
      setError(undefined);
      await setMerchantPreference(merchantId, choice).catch(setError);
      // Also after a failure: the change may have been made although its answer was lost.
      await queries.invalidateQueries({ queryKey: merchantPreferencesQuery.queryKey });
    });

  return (
    <Card>
      <Stack gap={3} evenButtons>
        <ThemedText variant="subheading">Your privacy with this merchant</ThemedText>
        <ThemedText>
          {isPhoneShared ? 'This merchant can see your phone number.' : 'This merchant cannot see your phone number.'}
        </ThemedText>
        <Button
          variant="secondary"
          loading={running === 'phoneShared'}
          disabled={busy}
          onPress={() => change({ phoneShared: !isPhoneShared })}
        >
          {isPhoneShared ? 'Stop sharing my number' : 'Share my number with this merchant'}
        </Button>
        <ThemedText>
          {getsOffers ? 'You receive offers from this merchant.' : 'You do not receive offers from this merchant.'}
        </ThemedText>
        <Button
          variant="secondary"
          loading={running === 'marketingConsent'}
          disabled={busy}
          onPress={() => change({ marketingConsent: !getsOffers })}
        >
          {getsOffers ? 'Stop offers' : 'Receive offers'}
        </Button>
        {error !== undefined && <AnswerAlert tone="alert">{errorMessage(error)}</AnswerAlert>}
      </Stack>
    </Card>
  );
}

const merchantPreferencesQuery = queryOptions({
  queryKey: ['merchant-preferences'],
  queryFn: getMerchantPreferences,
  retry: false,
});

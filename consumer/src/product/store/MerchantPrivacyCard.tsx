/*
 * Shows whether the customer shares their phone number with a merchant and gets its offers, with a
 * button to turn over each. Both come from one cached list of preferences, in which this
 * merchant's entry is looked up. A tap sends the opposite of the value shown and then has the list
 * read again; the texts change only with that new reading.
 */
import { AnswerAlert, Button, Card, errorMessage, Stack, ThemedText } from '@marevo/ui';
import { useOneAction } from '@marevo/ui/writes';
import { queryOptions, useQuery, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { getMerchantPreferences, setMerchantPreference } from '../../api/calls/merchants';
import { isAssistedCommerce } from '../../api/clientSession';

/**
 * These are parts of sentences: `number` goes into both labels of the first button, and `phone`
 * follows "can see" or "cannot see".
 */
const OWN_WORDS = {
  title: 'Your privacy with this merchant',
  phone: 'your phone number',
  number: 'my number',
  getsOffers: 'You receive offers',
  getsNone: 'You do not receive offers',
};

/** The words for an agent: "your phone number" would be the agent's own, but the customer's is shared. */
const AGENT_WORDS: typeof OWN_WORDS = {
  title: "The customer's privacy with this merchant",
  phone: "the customer's phone number",
  number: "the customer's number",
  getsOffers: 'The customer receives offers',
  getsNone: 'The customer does not receive offers',
};

/** What the customer lets this shop know and send. It shows what the server holds, never what was only tapped. */
export function MerchantPrivacyCard({ merchantId }: { merchantId: string }) {
  const queries = useQueryClient();
  const { data: preferences } = useQuery(merchantPreferencesQuery);
  const { running, busy, run } = useOneAction();
  const [error, setError] = useState<unknown>();
  // Until the list has been read, and also if reading it failed, nothing is shown: a guessed
  // "cannot see" might be untrue.
  if (!preferences) return null;
  // Without an entry for this merchant `mine` is undefined, and both settings below count as off.
  const mine = preferences.find(({ merchant_id }) => merchant_id === merchantId);
  const isPhoneShared = mine?.phone_shared === true;
  const getsOffers = mine?.marketing_consent === true;
  const words = isAssistedCommerce() ? AGENT_WORDS : OWN_WORDS;

  // `choice` holds one setting, whose name becomes the name of the action: `{ phoneShared: true }`
  // runs as `phoneShared`, which the `loading` of that button is compared with.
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
        <ThemedText variant="subheading">{words.title}</ThemedText>
        <ThemedText>{`This merchant ${isPhoneShared ? 'can' : 'cannot'} see ${words.phone}.`}</ThemedText>
        <Button
          variant="secondary"
          loading={running === 'phoneShared'}
          disabled={busy}
          onPress={() => change({ phoneShared: !isPhoneShared })}
        >
          {isPhoneShared ? `Stop sharing ${words.number}` : `Share ${words.number} with this merchant`}
        </Button>
        <ThemedText>{`${getsOffers ? words.getsOffers : words.getsNone} from this merchant.`}</ThemedText>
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

/**
 * The key holds no merchant id, so the cards of different merchants share one cached list.
 */
const merchantPreferencesQuery = queryOptions({
  queryKey: ['merchant-preferences'],
  queryFn: getMerchantPreferences,
  retry: false,
});

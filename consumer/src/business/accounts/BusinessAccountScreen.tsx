/*
 * Switches between the customer's list of businesses and the form for a new one, and owns the read
 * that both draw from. The form needs the registration options of that read, so the list stays
 * until data is there. Opening a business, closing the form and leaving all wait while a creation
 * is being sent.
 */
import { Button, Stack, useBackCloses } from '@marevo/ui';
import { useIsFocused } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { businessOptions, listBusinesses } from '../../api/calls/businesses';
import { sessionRevision } from '../../api/clientSession';
import type { ConsumerScreenProps } from '../../navigation/ConsumerScreen';
import { useWhileShown } from '../../navigation/useWhileShown';
import { BusinessList } from './BusinessList';
import { NewBusinessForm } from './NewBusinessForm';
import { useNewBusiness } from './useNewBusiness';

interface BusinessAccountScreenProps {
  navigation: ConsumerScreenProps<'BusinessAccounts'>['navigation'];
  onHome: () => void;
}

/** The customer's businesses, and the form for a new one. */
export function BusinessAccountScreen({ navigation, onHome }: BusinessAccountScreenProps) {
  const [isNew, setNew] = useState(false);
  // Keyed by session revision, so an answer cached under one revision isn't shown under another.
  // Both requests must succeed: if either fails, the whole read fails.
  const read = useQuery({
    queryKey: ['businesses', sessionRevision()],
    queryFn: async () => {
      const [businesses, options] = await Promise.all([listBusinesses(), businessOptions()]);
      return { businesses, options };
    },
    staleTime: 0,
    retry: false,
    enabled: useWhileShown(),
  });
  const open = (businessId: string) => navigation.navigate('BusinessWorkspace', { businessId });
  // Closes the form before navigating, so that coming back from the new business shows the list,
  // which the refetch brings up to date.
  const creation = useNewBusiness((businessId) => {
    setNew(false);
    void read.refetch();
    open(businessId);
  });
  // Wraps an action so that it does nothing during a creation. The check runs at the press, which
  // also covers the phone's back button, as that has no disabled state.
  const unlessBusy = (action: () => void) => () => {
    if (!creation.busy) action();
  };
  const closeForm = unlessBusy(() => {
    setNew(false);
    creation.forgetFailure();
    void read.refetch();
  });
  // After "Choose another business", no page lies below this one: the phone's back button leads Home instead.
  const leave = !navigation.canGoBack() && unlessBusy(onHome);
  // Passes false while another screen is in front, so a back press there doesn't close this form.
  useBackCloses(useIsFocused() && (isNew ? closeForm : leave));
  return (
    <Stack gap={3}>
      {isNew && read.data ? (
        <NewBusinessForm options={read.data.options} creation={creation} onBack={closeForm} />
      ) : (
        <BusinessList
          read={read}
          busy={creation.busy}
          onOpen={(businessId) => unlessBusy(() => open(businessId))()}
          onNew={() => setNew(true)}
          onBack={unlessBusy(onHome)}
        />
      )}
      <Button variant="secondary" disabled={creation.busy} onPress={unlessBusy(onHome)}>
        Back to personal account
      </Button>
    </Stack>
  );
}

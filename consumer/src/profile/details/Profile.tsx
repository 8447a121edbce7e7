/*
 * Lays out the customer's profile page as a column of sections and holds the two queries whose
 * records it passes on to forms. The name and area form stands behind the profile query and the
 * shopping preferences form behind the preferences query, so one of them can load or fail while
 * the other is in use. The other sections get no record from here: they are components of their
 * own or buttons that navigate to another screen. The two forms also receive their query, and the
 * one for the preferences gets a changed refetch that ties it to the assistant's memory.
 */
import { Button, EmptyState, QueryState, Screen, Section, Stack, ThemedText } from '@marevo/ui';
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { getPreferences, getProfile } from '../../api/calls/profile';
import { memoryQuery } from '../../assistant/memory/memoryQuery';
import { WhatIKnow } from '../../assistant/memory/WhatIKnow';
import { SavedItemList } from '../../assistant/missions/saved/SavedItemList';
import type { ConsumerScreenProps } from '../../navigation/ConsumerScreen';
import { useWhileShown } from '../../navigation/useWhileShown';
import { SupportContact } from '../../orders/support/SupportContact';
import { NotificationPreferences } from '../notifications/NotificationPreferences';
import { PhoneAlerts } from '../notifications/PhoneAlerts';
import { NameAndArea } from './NameAndArea';
import { ShoppingPreferences } from './ShoppingPreferences';

/** All that the customer tells about themselves, and likes. Each part loads and saves by itself. */
export function Profile({ navigation }: ConsumerScreenProps<'Profile'>) {
  // Reads by itself only while useWhileShown gives true; a record that was read before stays on
  // the page when it turns false.
  const profile = useQuery({ queryKey: ['profile'], queryFn: getProfile, enabled: useWhileShown() });
  // This query has no such condition, so it may read from the moment the page mounts.
  const preferences = useQuery({ queryKey: ['preferences'], queryFn: getPreferences });
  const queries = useQueryClient();
  // Takes the place of the query's own refetch in the preferences form, so one read asked for by
  // the form renews both records. With the plain refetch, the memory section could go on showing
  // what it read before a change.
  const readPreferences = () => {
    // The preferences also stand in what the assistant knows, further down.
    void queries.invalidateQueries({ queryKey: memoryQuery.queryKey });
    // The promise goes back to the caller, who can wait for the fresh preferences. The
    // invalidation above is not waited for, so a slow memory read doesn't hold this up.
    return preferences.refetch();
  };
  // Undefined until the profile has been read. Only the last three characters are shown: a number
  // that ends in 4567 reads "ending 567".
  const phone = profile.data?.phone_number;
  // The phone section stands outside QueryState and so renders before there is a profile too,
  // which is why the number is read with optional chaining.
  return (
    <Screen
      title="Profile"
      subtitle="Your details, what Marevo AI knows, notifications"
      back={{ label: 'More', onPress: () => navigation.navigate('More') }}
      width="reading"
    >
      <QueryState query={profile} compact>
        {(record) => <NameAndArea profile={record} query={profile} />}
      </QueryState>
      <Section title="Phone number">
        <ThemedText>
          {`Your current number is ${phone ? `ending ${phone.slice(-3)}` : 'on file'}. A phone number is optional contact information: it is never checked with a code and is not used to sign in.`}
        </ThemedText>
        <Button
          variant="secondary"
          testID="profile-change-contact"
          onPress={() => navigation.navigate('PasswordSecurity')}
        >
          Change email or phone number
        </Button>
      </Section>
      <Section title="Notifications" description="Get notified on this phone when your order status changes.">
        <PhoneAlerts />
      </Section>
      <Section
        title="Saved items"
        description="Items you've saved for later — saving never reserves stock, locks a price, or notifies a merchant."
      >
        <SavedItemList empty={<EmptyState compact icon="saved" title="Nothing saved yet." />} />
      </Section>
      <Section
        title="Shopping preferences"
        description="This only weights how we rank and suggest products for you — it never changes what anything actually costs or whether it's in stock. You can clear any of this at any time."
      >
        <QueryState query={preferences} compact>
          {(record) => <ShoppingPreferences record={record} query={{ ...preferences, refetch: readPreferences }} />}
        </QueryState>
      </Section>
      <Section title="My places">
        <Button variant="secondary" onPress={() => navigation.navigate('SavedLocations')}>
          My places
        </Button>
      </Section>
      <NotificationPreferences />
      <WhatIKnow />
      <Section title="Payments & invites">
        <Stack gap={2} evenButtons>
          <Button
            variant="secondary"
            testID="profile-payment-accounts"
            onPress={() => navigation.navigate('PaymentAccounts')}
          >
            Payment & Payout Accounts
          </Button>
          <Button
            variant="secondary"
            testID="profile-invite-friends"
            onPress={() => navigation.navigate('InviteFriends')}
          >
            Referral history
          </Button>
          <Button
            variant="secondary"
            testID="profile-password-security"
            onPress={() => navigation.navigate('PasswordSecurity')}
          >
            Password & Security
          </Button>
        </Stack>
      </Section>
      <Section title="Help">
        <Stack gap={2} evenButtons>
          <Button variant="secondary" testID="profile-help" onPress={() => navigation.navigate('Help')}>
            Help & support cases
          </Button>
          <SupportContact testID="profile-contact-support" />
        </Stack>
      </Section>
    </Screen>
  );
}

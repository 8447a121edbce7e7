import { Button, InlineAlert, ThemedText, TOKENS } from '@marevo/ui';
import { useState } from 'react';
import { ActivityIndicator, ScrollView, StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { Admission } from '../applications/Admission';
import { QuickAdmission } from '../applications/QuickAdmission';
import type { AgentMe } from './AgentMe';

interface ApplicationsScreenProps {
  me: AgentMe | undefined;
  error: Error | null;
  onRefresh: () => void;
  onSignOut: () => void;
}

/** Where somebody without a workspace asks for one; also what shows when the account can't be read. */
export function ApplicationsScreen({ me, error, onRefresh, onSignOut }: ApplicationsScreenProps) {
  return (
    <SafeAreaView style={styles.fill}>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.page}>
        <ThemedText accessibilityRole="header" style={styles.title}>
          Marevo Agents
        </ThemedText>
        {me && <Applications me={me} onRefresh={onRefresh} />}
        {!me && !error && <ActivityIndicator accessibilityLabel="Loading" />}
        {!me && error && (
          <>
            <InlineAlert tone="alert">{error.message || 'Could not open your account.'}</InlineAlert>
            <Button onPress={onRefresh}>Try again</Button>
          </>
        )}
        <Button variant="secondary" block icon="sign-out" onPress={onSignOut}>
          Sign out
        </Button>
      </ScrollView>
    </SafeAreaView>
  );
}

function Applications({ me, onRefresh }: { me: AgentMe; onRefresh: () => void }) {
  const [asMaster, setAsMaster] = useState(false);
  const application = (workspace: 'COMMERCE' | 'MASTER') => me.applications.find((one) => one.workspace === workspace);
  return (
    <>
      {asMaster ? (
        <>
          <Button variant="secondary" block icon="chevron-left" onPress={() => setAsMaster(false)}>
            Back
          </Button>
          <Admission application={application('MASTER')} />
        </>
      ) : (
        <>
          <QuickAdmission application={application('COMMERCE')} membershipStatus={me.commerceStatus} />
          <Button variant="secondary" block onPress={() => setAsMaster(true)}>
            Master Agent
          </Button>
        </>
      )}
      <Button variant="secondary" block icon="refresh" onPress={onRefresh}>
        Refresh application status
      </Button>
    </>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  page: { width: '100%', maxWidth: 680, alignSelf: 'center', padding: TOKENS.space[5], gap: TOKENS.space[4] },
  title: { fontSize: 22, lineHeight: 30, fontWeight: '800' },
});

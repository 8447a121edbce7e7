/*
 * Shows the ways to apply for a workspace, or the reason why the account can't be shown. `me` and
 * `error` decide together: neither gives a spinner, an error alone gives an alert with a retry, an
 * account alone gives the forms, and both give the forms with a notice below. WorkspaceView passes
 * no `me` after a refusal, so the alert then replaces the forms even if an older account was read.
 * Sign out is offered in each of these states.
 */
import { Button, FrameNotice, InlineAlert, Spinner, Stack, ThemedText, TOKENS, usePhoneBack } from '@marevo/ui';
import { ApiError } from '@marevo/ui/client';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { Admission } from '../applications/Admission';
import { QuickAdmission } from '../applications/QuickAdmission';
import { ScrolledPage } from '../shared/ScrolledPage';
import type { AgentMe } from '../standing/AgentMe';

interface ApplicationsScreenProps {
  me: AgentMe | undefined;
  error: Error | null;
  refreshing: boolean;
  onRefresh: () => void;
  onSignOut: () => void;
}

/** Where somebody without a workspace asks for one; also what shows when the account can't be read. */
export function ApplicationsScreen({ me, error, refreshing, onRefresh, onSignOut }: ApplicationsScreenProps) {
  return (
    <SafeAreaView style={styles.fill}>
      <ScrolledPage margin={TOKENS.space[5]}>
        <ThemedText accessibilityRole="header" style={styles.title}>
          Marevo Agents
        </ThemedText>
        {me && <Applications me={me} refreshing={refreshing} onRefresh={onRefresh} />}
        {!me && !error && <Spinner />}
        {!me && error && (
          <>
            <InlineAlert tone="alert" title={error.message || 'Could not open your account.'}>
              {error instanceof ApiError && error.status === 401 && 'Sign out, then sign in again.'}
            </InlineAlert>
            <Button loading={refreshing} onPress={onRefresh}>
              Try again
            </Button>
          </>
        )}
        <Button variant="secondary" block icon="sign-out" onPress={onSignOut}>
          Sign out
        </Button>
      </ScrolledPage>
      {me && error && <FrameNotice tone="alert">Could not check your account. Check your connection.</FrameNotice>}
    </SafeAreaView>
  );
}

interface ApplicationsProps {
  me: AgentMe;
  refreshing: boolean;
  /**
   * Also passed to QuickAdmission as `onBegin`, so beginning an application there runs the same
   * refresh as the button at the bottom.
   */
  onRefresh: () => void;
}

/**
 * Switches between the Agent form and the Master form by one flag. The flag takes its first value
 * on mount only, so a refresh that brings a new status does not move the reader to the other form.
 */
function Applications({ me, refreshing, onRefresh }: ApplicationsProps) {
  const application = (workspace: 'COMMERCE' | 'MASTER') => me.applications.find((one) => one.workspace === workspace);
  // No application counts as a draft: a missing one gives 'DRAFT' and so false, while 'SUBMITTED'
  // or 'RETURNED' gives true.
  const isSent = (workspace: 'COMMERCE' | 'MASTER') => (application(workspace)?.status ?? 'DRAFT') !== 'DRAFT';
  // An applicant who has only applied as a Master Agent sees that application first.
  const [asMaster, setAsMaster] = useState(isSent('MASTER') && !isSent('COMMERCE'));
  // The handler returns the flag as it was at this render, since the setter does not change it in
  // place: true when the Master form was open, false when there was nothing to step back from.
  usePhoneBack(() => {
    setAsMaster(false);
    return asMaster;
  });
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
          <QuickAdmission
            application={application('COMMERCE')}
            membershipStatus={me.commerceStatus}
            onBegin={onRefresh}
          />
          <Stack gap={1}>
            <ThemedText tone="muted">For a business that leads Agents</ThemedText>
            <Button variant="secondary" block onPress={() => setAsMaster(true)}>
              Master Agent
            </Button>
          </Stack>
        </>
      )}
      <Button variant="secondary" block icon="refresh" loading={refreshing} onPress={onRefresh}>
        Refresh application status
      </Button>
    </>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  title: { fontSize: 22, lineHeight: 30, fontWeight: '800' },
});

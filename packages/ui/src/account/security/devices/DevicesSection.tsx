import { useState } from 'react';
import { Button } from '../../../controls/buttons/Button';
import { ConfirmDialog } from '../../../controls/dialogs/ConfirmDialog';
import { TapShield } from '../../../controls/dialogs/TapShield';
import { ThemedText } from '../../../controls/text/ThemedText';
import { countOf } from '../../../format/countOf';
import { IntoView } from '../../../layout/IntoView';
import { messageOf } from '../../messageOf';
import type { Notice } from '../codeForm';
import { NoticeAlert } from '../parts/NoticeAlert';
import { SecurityDivider } from '../parts/SecurityDivider';
import { SecurityRow } from '../parts/SecurityRow';
import { signOutDevice, signOutOtherDevices } from '../securityChange';
import { useSecurityScreen } from '../securityScreen';
import { SessionRow } from './SessionRow';

const SHOWN_FOLDED = 2;

export function DevicesSection() {
  const { settings, panel, toggle, run, save, buttonState } = useSecurityScreen();
  const { sessions } = settings;
  const others = sessions.filter(({ current }) => !current).length;
  const expanded = panel === 'devices';
  const [notice, setNotice] = useState<Notice>();
  const [asking, setAsking] = useState(false);
  const othersState = buttonState('sign-out-others');

  /** Shows what the work returns, or why it failed. */
  const act = (name: string, work: () => Promise<string>) =>
    run(name, async () => {
      setNotice(undefined);
      setNotice(
        await work().then(
          (text): Notice => ({ tone: 'success', text }),
          (error): Notice => ({ tone: 'alert', text: messageOf(error) }),
        ),
      );
    });

  const signOut = (id: string) =>
    act(`sign-out-${id}`, async () => {
      await save(signOutDevice(id));
      return 'That device was signed out.';
    });

  const signOutOthers = () =>
    act('sign-out-others', async () => {
      try {
        const count = (await save(signOutOtherDevices()))?.signedOut ?? others;
        return `${countOf(count, 'other device was', 'other devices were')} signed out.`;
      } finally {
        setAsking(false);
      }
    });

  const rows = sessions.map((session, index) => (
    <SessionRow
      key={session.id}
      session={session}
      first={index === 0}
      button={{ ...buttonState(`sign-out-${session.id}`), onPress: () => signOut(session.id) }}
    />
  ));

  return (
    <>
      {rows.slice(0, SHOWN_FOLDED)}
      <SecurityDivider />
      <SecurityRow
        testID="devices-manage"
        icon="laptop"
        muted
        title={expanded ? 'Show fewer devices' : 'Manage devices'}
        subtitle={expanded ? undefined : 'See, remove or sign out from your devices'}
        chevron={expanded ? 'down' : 'right'}
        onPress={() => toggle('devices')}
      />
      {expanded && rows.slice(SHOWN_FOLDED)}
      {expanded && others > 0 && (
        <Button
          testID="sign-out-others"
          variant="secondary"
          icon="sign-out"
          {...othersState}
          onPress={() => setAsking(true)}
        >
          Sign out of all other devices
        </Button>
      )}
      {expanded && others === 0 && (
        <IntoView>
          <ThemedText tone="muted">You're only signed in on this device.</ThemedText>
        </IntoView>
      )}
      <NoticeAlert notice={notice} />
      <ConfirmDialog
        open={asking}
        title="Sign out of all other devices?"
        body={`${countOf(others, 'other device')} will be signed out and will need your Google account to sign in again. You stay signed in here.`}
        confirmLabel="Sign out other devices"
        confirmVariant="danger"
        busy={othersState.loading}
        confirmDisabled={othersState.disabled}
        onConfirm={signOutOthers}
        onCancel={() => setAsking(false)}
      />
      <TapShield key={sessions.length} />
    </>
  );
}

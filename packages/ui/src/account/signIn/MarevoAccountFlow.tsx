import { type ReactNode, useReducer } from 'react';
import { StyleSheet, View } from 'react-native';
import { usePhoneBack } from '../../layout/navigation/usePhoneBack';
import { AccountNavProvider } from '../AccountNavProvider';
import { accountKitConfig } from '../accountKitConfig';
import type { AccountNavValue } from '../accountNavValue';
import type { SessionRecord } from '../sessionRecord';
import { CompleteRegistration } from '../signUp/CompleteRegistration';
import { ConfirmGoogleLink } from './ConfirmGoogleLink';
import { FLOW_START, type FlowEntry, type FlowMove, type FlowStack, moveFlow, shownEntry } from './flowStack';
import { SignIn } from './SignIn';

interface MarevoAccountFlowProps {
  onSignedIn: (session: SessionRecord) => void;
  /** Stands at the foot of the sign-in screen. */
  loginFooter?: ReactNode;
  /** Stands on the sign-in screen, below its button. */
  intro?: ReactNode;
}

const reduce = (flow: FlowStack, move: FlowMove) =>
  moveFlow(flow, move, { resets: accountKitConfig().app === 'CUSTOMER' });

/** All that a signed-out person sees, from the sign-in screen to a session. */
export function MarevoAccountFlow({ onSignedIn, loginFooter, intro }: MarevoAccountFlowProps) {
  const [flow, move] = useReducer(reduce, FLOW_START);
  const shown = shownEntry(flow);

  usePhoneBack(() => {
    if (shown.name === 'SignIn') return false;
    move({ type: 'phoneBack' });
    return true;
  });

  const nav: AccountNavValue['nav'] = {
    navigate: (name, params) => move({ type: 'navigate', name, params }),
    replace: (name, params) => move({ type: 'replace', name, params }),
    goBack: () => move({ type: 'goBack' }),
  };
  const screens = flow.left ? [flow.left, shown] : [shown];
  return screens.map((entry) => (
    <View key={screenKey(entry)} style={entry === shown ? styles.shown : styles.left}>
      <AccountNavProvider value={{ nav, params: entry.params, login: onSignedIn, loginFooter }}>
        <FlowScreen name={entry.name} intro={intro} />
      </AccountNavProvider>
    </View>
  ));
}

/** A screen keeps its state while its key stays. A sign-up form belongs to one Google account. */
const screenKey = ({ name, params }: FlowEntry) => name + (params?.google?.email ?? '');

function FlowScreen({ name, intro }: { name: string; intro: ReactNode }) {
  if (name === 'CompleteRegistration') return <CompleteRegistration />;
  if (name === 'ConfirmGoogleLink') return <ConfirmGoogleLink />;
  return <SignIn intro={intro} />;
}

const styles = StyleSheet.create({ shown: { flex: 1 }, left: { display: 'none' } });

/*
 * Shows the sign-in screen as it first opens, as it returns after an unclear sign-up, and with
 * content of the host. All three share one account kit whose requests fail, so an attempt to sign
 * in ends in the error for a lost connection.
 */
import { InlineAlert, MarevoSignInScreen, ThemedText } from '@marevo/ui';
import { AccountSample, SampleFrame, useSampleAccountKit } from '../../frame/AccountSample';

const unreachable = async () => {
  throw new TypeError('Failed to fetch');
};

/**
 * The host adds content in two ways: loginFooter goes to the surrounding AccountSample, while
 * intro is a prop of the screen itself.
 */
export function Page() {
  useSampleAccountKit(unreachable);
  return (
    <>
      <AccountSample name="First screen; here the server can't be reached">
        <MarevoSignInScreen Frame={SampleFrame} />
      </AccountSample>
      <AccountSample name="Back after a sign-up without a clear end" params={{ registrationRecovery: true }}>
        <MarevoSignInScreen Frame={SampleFrame} />
      </AccountSample>
      <AccountSample
        name="With parts of the host"
        loginFooter={<ThemedText tone="muted">The host's line at the foot</ThemedText>}
      >
        <MarevoSignInScreen Frame={SampleFrame} intro={<InlineAlert>The host's words below the button</InlineAlert>} />
      </AccountSample>
    </>
  );
}

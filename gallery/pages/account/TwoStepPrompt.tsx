/*
 * Shows the two-step prompt in two moments: just after a code was sent, and when a new one may be
 * requested at once. Prompt turns a server-like answer into the prompt's state with twoStepFrom.
 * The codes typed in are answered by the kit that Page sets up with answerCodes.
 */
import { MarevoTwoStepPrompt, twoStepFrom } from '@marevo/ui';
import { useState } from 'react';
import { SampleFrame, useSampleAccountKit } from '../../frame/AccountSample';
import { answerCodes } from '../../frame/answerCodes';
import { Sample } from '../../frame/Sample';

const LONG = 'nakibuuka.margaret-josephine.tradingcompany@wholesale-market.example.co.ug';

function Prompt({ destination, resendAfterSeconds }: { destination: string; resendAfterSeconds: number }) {
  // Built once per mount, so the prompt gets the same state object on each render. Later changes
  // to the props of Prompt have no effect.
  const [state] = useState(() =>
    twoStepFrom({ twoStepRequired: true, challengeToken: 'c1', channel: 'EMAIL', destination, resendAfterSeconds }),
  );
  const nothing = () => undefined;
  return <MarevoTwoStepPrompt Frame={SampleFrame} state={state} onBack={nothing} onSignedIn={nothing} />;
}

export function Page() {
  useSampleAccountKit(answerCodes);
  return (
    <>
      <Sample name="Just sent; 111111 is wrong and 222222 has expired">
        <Prompt destination="j•••@example.com" resendAfterSeconds={30} />
      </Sample>
      <Sample name="A new code can be sent; long address">
        <Prompt destination={LONG} resendAfterSeconds={0} />
      </Sample>
    </>
  );
}

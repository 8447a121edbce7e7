/*
 * Shows the step that confirms a Google link, once with a link in the params and once with no
 * params, so that the component has nothing to confirm. Both samples share the one account kit
 * that Page sets up with answerCodes.
 */
import { MarevoConfirmGoogleLink } from '@marevo/ui';
import { AccountSample, SampleFrame, useSampleAccountKit } from '../../frame/AccountSample';
import { answerCodes } from '../../frame/answerCodes';

const link = { linkToken: 'l1', destination: 'peter.mugisha@example.com', resendAfterSeconds: 30 };

export function Page() {
  useSampleAccountKit(answerCodes);
  return (
    <>
      <AccountSample name="Code sent; 111111 is wrong and 222222 has expired" params={{ link }}>
        <MarevoConfirmGoogleLink Frame={SampleFrame} />
      </AccountSample>
      <AccountSample name="Without a usable step">
        <MarevoConfirmGoogleLink Frame={SampleFrame} />
      </AccountSample>
    </>
  );
}

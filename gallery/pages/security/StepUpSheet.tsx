/*
 * Shows the step-up sheet for each way of confirming, then the pattern grid by itself. The sheets
 * share one callback, so the line at the top tells the answer of whichever was finished last.
 */
import { PatternGrid, StepUpSheet, ThemedText } from '@marevo/ui';
import { useState } from 'react';
import { Sample } from '../../frame/Sample';
import { securityApi } from '../../frame/securityApi';

const api = securityApi();
/**
 * For the sheet whose code can't be sent: the request for a code is the path listed as refused.
 */
const unreachable = securityApi({ refused: { '/auth/step-up/request-code': '' } });

export function Page() {
  const [done, setDone] = useState('nothing yet');
  const [dots, setDots] = useState(['1', '5', '9']);
  // Spread into each sheet before its own properties. The order matters for `unreachable`, which
  // must come after the spread to replace `api`.
  const sheet = { api, onDone: (confirmed: boolean) => setDone(confirmed ? 'confirmed' : 'cancelled') };
  return (
    <>
      <ThemedText>Answer: {done}. The PIN and the code 0000 are wrong.</ThemedText>
      <Sample name="With the app PIN">
        <StepUpSheet {...sheet} action="change the mobile money number for payouts" methods={['APP_PIN', 'CODE']} />
      </Sample>
      <Sample name="With the pattern, as on the lock screen">
        <StepUpSheet {...sheet} action="" methods={['CODE', 'APP_PATTERN']} />
      </Sample>
      <Sample name="With a code">
        <StepUpSheet {...sheet} action="close your account" methods={['CODE']} />
      </Sample>
      <Sample name="The code could not be sent">
        <StepUpSheet {...sheet} api={unreachable} action="close your account" methods={['CODE']} />
      </Sample>
      <Sample name="A pattern of three dots">
        <PatternGrid value={dots} onChange={setDots} />
      </Sample>
    </>
  );
}

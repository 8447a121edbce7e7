/*
 * Draws the Google link panel from fixed state objects, without an account kit or a server. Each
 * entry of SAMPLES pairs a name with a full state, and Page puts each into a card of its own. The
 * states build on each other by spreading, so an entry names just what differs from its base.
 */
import { Card, GoogleLinkPanel } from '@marevo/ui';
import type { ComponentProps } from 'react';
import { Sample } from '../../frame/Sample';

type State = ComponentProps<typeof GoogleLinkPanel>['state'];

const LONG = 'nakato.grace.wholesale.and.general.merchandise.limited@example.co.ug';

/**
 * The base of the other states. Its link function does nothing, so a tap leaves the sample as it
 * is.
 */
const open: State = { available: true, linked: false, loading: false, busy: false, link: () => undefined };
const linked: State = { ...open, linked: true, destination: 'grace.nakato@example.com' };

/**
 * The names double as React keys in Page, so they must stay unique.
 */
const SAMPLES: [string, State][] = [
  ['Not linked', open],
  ['While the user is on Google’s page', { ...open, busy: true }],
  ['Cancelled', { ...open, message: { tone: 'info', text: 'Linking was cancelled. Nothing changed.' } }],
  [
    'Failed',
    { ...open, message: { tone: 'alert', text: 'Could not reach Marevo. Check your connection and try again.' } },
  ],
  ['Linked', linked],
  [
    'Just linked, with a long address',
    {
      ...linked,
      destination: LONG,
      message: { tone: 'success', text: `Google account ${LONG} linked. You can now continue with Google.` },
    },
  ],
];

export function Page() {
  return SAMPLES.map(([name, state]) => (
    <Sample key={name} name={name}>
      <Card>
        <GoogleLinkPanel state={state} />
      </Card>
    </Sample>
  ));
}

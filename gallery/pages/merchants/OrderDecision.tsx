/*
 * Shows the accept and reject controls of an order with different answers behind them. Answered
 * wraps both answers, so that a refusal sets a failure text, which is handed back to the control
 * until it asks to forget it. The answers are made up here and reach no server.
 */
import { RapidOrderDecision } from '@marevo/merchants/parts';
import { type ComponentProps, useState } from 'react';
import { Sample } from '../../frame/Sample';

type Decision = ComponentProps<typeof RapidOrderDecision>;

/**
 * Stands for an answer that went through: true means done and false means refused.
 */
const done = async () => true;
const ACCEPT = { accept: done, reject: done };

const SAMPLES: Record<string, Partial<Decision>> = {
  'A new order': {
    ...ACCEPT,
    alternativeAccept: {
      label: 'Accept and pay the delivery fee for the buyer',
      question: {
        title: 'Pay the delivery fee of UGX 15,000?',
        text: 'It is taken from your proceeds of this order.',
        yes: 'Accept and pay',
      },
      action: done,
    },
  },
  'One that can no longer be rejected': { ...ACCEPT, checkReject: async () => ({ eligible: false }) },
  'Each answer is refused': { accept: async () => false, reject: async () => false },
  'Not now': { ...ACCEPT, disabled: true },
};

/** Tap an answer to see what follows. */
export const Page = () =>
  Object.entries(SAMPLES).map(([name, props]) => (
    <Sample key={name} name={name}>
      <Answered {...props} />
    </Sample>
  ));

/**
 * Keeps the failure for one sample, so a refusal in one does not show in the others. Props such as
 * checkReject and alternativeAccept pass through unchanged.
 */
function Answered({ accept, reject, ...props }: Partial<Decision>) {
  const [failure, setFailure] = useState<string>();
  // A missing answer stays missing instead of becoming a function. The result is returned as it
  // came, so the control still learns whether the answer went through.
  const noted = (answer: Decision['accept']) =>
    answer &&
    (async () => {
      const isDone = await answer();
      if (!isDone) setFailure('You have too few of Fast charger with cable.');
      return isDone;
    });
  return (
    <RapidOrderDecision
      {...props}
      accept={noted(accept)}
      reject={noted(reject)}
      failure={failure}
      forgetFailure={() => setFailure(undefined)}
    />
  );
}

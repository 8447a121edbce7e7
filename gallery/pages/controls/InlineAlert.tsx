/*
 * Renders messages in each listed tone, then with a title or a message alone, and finally with an
 * action beside the text. The tone name feeds the prop, the React key and the title, so each
 * message in the first sample names its own tone.
 */
import { InlineAlert } from '@marevo/ui';
import { useState } from 'react';
import { Sample } from '../../frame/Sample';

/**
 * Without "as const" the elements would widen to string and no longer fit a prop that accepts only
 * certain tone names.
 */
const TONES = ['info', 'success', 'warning', 'alert'] as const;
const LONG =
  'The payment of UGX 1,250,000 from Nakato Wholesale Traders Limited has not been confirmed. Check the order before you pay again.';

export function Page() {
  const [loading, setLoading] = useState(false);
  return (
    <>
      <Sample name="Tones">
        {TONES.map((tone) => (
          <InlineAlert key={tone} tone={tone} title={`The ${tone} tone`}>
            The message says what happened and what to do next.
          </InlineAlert>
        ))}
      </Sample>
      <Sample name="Title or message alone">
        <InlineAlert tone="success" title="Order sent" />
        <InlineAlert>Prices are those of this morning.</InlineAlert>
      </Sample>
      <Sample name="With an action">
        <InlineAlert
          tone="alert"
          title="Order not sent"
          action={{ label: 'Try again', onPress: () => setLoading(!loading) }}
        >
          {LONG}
        </InlineAlert>
        <InlineAlert tone="warning" action={{ label: 'Sending', onPress: () => undefined, loading: true }}>
          The order is on its way.
        </InlineAlert>
      </Sample>
    </>
  );
}

import { ThemedText } from '@marevo/ui';
import type { SupportTurn } from './SupportTalk';

/** What the customer and the support's assistant have written. */
export const SupportTurns = ({ turns }: { turns: readonly SupportTurn[] }) =>
  turns.map(({ from, text }, index) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: turns are only added at the end
    <ThemedText key={index} tone={from === 'you' ? undefined : 'muted'}>
      {`${from === 'you' ? 'You' : 'Support'}: ${text}`}
    </ThemedText>
  ));

import { QueryState, ThemedText } from '@marevo/ui';
import { useCapabilityState } from '../session/capabilities';

/** What a member is told to whom a page is closed. Rights that could not be read can be read again from here. */
export function NotAllowed({ text }: { text: string }) {
  const words = <ThemedText>{text}</ThemedText>;
  return (
    <QueryState query={useCapabilityState().query} skeleton={words}>
      {() => words}
    </QueryState>
  );
}

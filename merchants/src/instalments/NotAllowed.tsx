import { QueryState, ThemedText } from '@marevo/ui';
import { useCapabilityState } from '../session/capabilities';

/** What a member reads who may not open a page. If their rights could not be read, they can try again here. */
export function NotAllowed({ text }: { text: string }) {
  const words = <ThemedText>{text}</ThemedText>;
  return (
    <QueryState query={useCapabilityState().query} skeleton={words}>
      {() => words}
    </QueryState>
  );
}

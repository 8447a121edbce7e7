import { useContext, useEffect, useRef } from 'react';
import { BusinessAssistantEntryContext } from '../BusinessAssistantEntryContext';

/** While it is offered, the floating button of the layout opens the assistant of the business. */
export function useAssistantEntry(isOffered: boolean, open: () => void): void {
  const register = useContext(BusinessAssistantEntryContext);
  const latest = useRef(open);
  useEffect(() => {
    latest.current = open;
  });
  useEffect(() => (isOffered && register ? register(() => latest.current()) : undefined), [isOffered, register]);
}

import { AnswerAlert } from '@marevo/ui';
import { useEffect } from 'react';
import type { DealProps } from './useDeal';

/** Why the last try of a panel has failed, where it was tapped. Once the panel is gone, the top of the page tells it. */
export function PanelAnswer({ deal: { failureOf, tellsHere }, name }: DealProps & { name: string }) {
  useEffect(() => tellsHere(name), [tellsHere, name]);
  const failure = failureOf(name);
  return failure ? <AnswerAlert tone="alert">{failure}</AnswerAlert> : null;
}

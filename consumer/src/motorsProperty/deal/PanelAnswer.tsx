import { AnswerAlert } from '@marevo/ui';
import { useEffect } from 'react';
import type { DealProps } from './useDeal';

/** Says at the panel why its last try has failed. Once the panel is gone, the top of the page says so. */
export function PanelAnswer({ deal: { failureOf, tellsHere }, name }: DealProps & { name: string }) {
  useEffect(() => tellsHere(name), [tellsHere, name]);
  const failure = failureOf(name);
  return failure ? <AnswerAlert tone="alert">{failure}</AnswerAlert> : null;
}

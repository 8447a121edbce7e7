import { AnswerAlert } from '@marevo/ui';
import { useSyncExternalStore } from 'react';
import { unsentEvidence } from '../evidence/unsentEvidence';
import type { ReturnNotice } from './request/ReturnWork';

/** What the customer should know of a return that was just requested, until all of its photos and videos have arrived. */
export function JustRequested({ text, caseId }: ReturnNotice) {
  const unsent = unsentEvidence(`return ${caseId}`);
  const { files, hasRefused } = useSyncExternalStore(unsent.subscribe, unsent.getView);
  const isOver = caseId !== undefined && files.length === 0 && !hasRefused;
  return isOver ? null : <AnswerAlert tone="warning">{text}</AnswerAlert>;
}

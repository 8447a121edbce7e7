import { AnswerAlert } from '../../../layout/AnswerAlert';
import type { Notice } from '../codeForm';

export function NoticeAlert({ notice }: { notice?: Notice }) {
  return notice ? <AnswerAlert tone={notice.tone}>{notice.text}</AnswerAlert> : null;
}

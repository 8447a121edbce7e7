import { InlineAlert } from '../../../controls/cards/InlineAlert';
import type { Notice } from '../codeForm';

export function NoticeAlert({ notice }: { notice?: Notice }) {
  return notice ? <InlineAlert tone={notice.tone}>{notice.text}</InlineAlert> : null;
}

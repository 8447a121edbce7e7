import { AnswerAlert } from '@marevo/ui';
import type { ListingEditor } from './useListingEditor';

interface ListingNoticeProps {
  editor: ListingEditor;
  /** The button that the notice belongs to. Left out for notices at the top of the page. */
  place?: 'available' | 'refresh';
}

export const ListingNotice = ({ editor: { notice }, place }: ListingNoticeProps) =>
  notice && notice.place === place ? (
    <AnswerAlert key={notice.round} tone={notice.tone}>
      {notice.text}
    </AnswerAlert>
  ) : null;

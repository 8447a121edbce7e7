/*
 * Polls the seller's notices, shows them page by page, and marks them as read singly or together.
 * Marking goes through the shared write hook, which checks the list to see whether it worked.
 * Opening a notice also marks it, then leads either to a section of the hub, through onOpen, or to
 * another screen.
 */
import { AnswerAlert, Button, countOf, Section, useNetworkStatus } from '@marevo/ui';
import { useNavigation } from '@react-navigation/native';
import { useQueryClient } from '@tanstack/react-query';
import { getSellingNotices, markNoticesRead, type SellingNotice } from '../../api/calls/sellerHub';
import type { ConsumerNavigation } from '../../navigation/ConsumerScreen';
import { openScreen } from '../../navigation/openScreen';
import { useCustomerWrites } from '../../shared/useCustomerWrites';
import { HubRows } from '../hub/HubRows';
import type { SellerHubSection } from '../hub/SellerHubSection';
import { sellingAvailabilityQuery } from '../hub/sellingAccess';
import { POLL_MS, useHubPages } from '../hub/useHubPages';
import { NoticeCard } from './NoticeCard';
import { noticeWay } from './noticeWay';

/** The server marks no more notices as read at once. */
const MOST_MARKED = 200;

/** News for the seller, each with the way to what it is about. */
export function SellingNotices({ onOpen }: { onOpen: (section: SellerHubSection) => void }) {
  const navigation = useNavigation<ConsumerNavigation>();
  const { online } = useNetworkStatus();
  const queries = useQueryClient();
  const list = useHubPages({
    queryKey: ['c2c-notices'],
    read: getSellingNotices,
    rowsOf: ({ notifications }) => notifications,
    idOf: ({ id }) => id,
    refetchInterval: POLL_MS,
  });
  // The heading counts firstPage.unread, as the server gives it, while the button that marks all
  // works on the loaded rows. The two numbers can differ while older pages are not loaded.
  const { rows, firstPage, isFetching, refetch } = list;
  const work = useCustomerWrites({ record: 'seller notices', query: list });
  // One write at a time: while any marking runs, the others are disabled.
  const canMark = online && !work.busy;
  // Ids from all loaded pages, in the order shown. With 250 of them, one press sends the first
  // 200, and the other 50 need a second press.
  const unread = rows.filter(({ read }) => !read).map(({ id }) => id);
  // Shown once below the notices, not on the card concerned.
  const failure = work.failureOf();

  // The name is the notice's id or "all", and work.running is compared with it to choose the
  // button that shows progress.
  const mark = (name: string, ids: string[]) =>
    void work.write({
      name,
      sends: ids,
      send: () => markNoticesRead(ids),
      // Done when no loaded page still holds one of these ids as unread. An id that is no longer
      // in the pages counts as done.
      isDone: ({ pages }) =>
        pages.every(({ notifications }) => !notifications?.some(({ id, read }) => !read && ids.includes(id))),
    });

  // Marking is a side effect that is skipped when it cannot be done now, and the way opens
  // regardless. A text is a section of the hub and an object is a screen; undefined opens nothing.
  const open = (notice: SellingNotice) => {
    const way = noticeWay(notice);
    if (canMark && !notice.read) mark(notice.id, [notice.id]);
    if (typeof way === 'string') onOpen(way);
    else if (way) openScreen(navigation, way);
  };

  // Also renews whether the customer may sell, since a notice can tell of a restriction or its
  // end.
  const refresh = () => {
    void refetch();
    void queries.invalidateQueries({ queryKey: sellingAvailabilityQuery.queryKey });
  };

  return (
    <Section title={firstPage?.unread ? countOf(firstPage.unread, 'new notification') : 'Notifications'}>
      <Button variant="secondary" icon="refresh" disabled={!online || isFetching || work.busy} onPress={refresh}>
        Refresh notifications
      </Button>
      <HubRows list={list} empty={{ icon: 'bell', title: 'No notifications' }} more="See older notifications">
        {unread.length > 0 && (
          <Button
            variant="secondary"
            loading={work.running === 'all'}
            disabled={!canMark}
            onPress={() => mark('all', unread.slice(0, MOST_MARKED))}
          >
            Mark shown notifications as read
          </Button>
        )}
        {rows.map((notice) => (
          <NoticeCard
            key={notice.id}
            notice={notice}
            canMark={canMark}
            marking={work.running === notice.id}
            onMark={() => mark(notice.id, [notice.id])}
            onOpen={() => open(notice)}
          />
        ))}
        {failure && <AnswerAlert tone="alert">{failure}</AnswerAlert>}
      </HubRows>
    </Section>
  );
}

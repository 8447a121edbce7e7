/*
 * Polls one service enquiry and gives the parts of its page a single way to act on it. An action
 * goes through `act`, which adds the connection check, the comparison with what the page shows and
 * the refresh of the chats, then hands it to `work.write`. `live` is both the data on the page and
 * the query behind the writes, and `canAct` combines its freshness with the busy state of `work`.
 */
import type { RecordWrite } from '@marevo/ui/writes';
import { useQueryClient } from '@tanstack/react-query';
import { getEnquiry } from '../../api/calls/professionals';
import { POLL_MS, refreshChats } from '../../chats/chatsQuery';
import type { ServiceEnquiryThread } from '../../records/assets/ServiceEnquiry';
import { refuseUnless } from '../../shared/beforeSending';
import { useCustomerWrites } from '../../shared/useCustomerWrites';
import { usePolledQuery } from '../../shared/usePolledQuery';
import { agreement, isClosedEnquiry } from './enquiryRules';

type EnquiryWrite = RecordWrite<ServiceEnquiryThread, unknown>;

interface EnquiryAction
  extends Pick<EnquiryWrite, 'name' | 'sends' | 'form' | 'isDone' | 'isAwaited' | 'isFinal' | 'close'> {
  send: () => Promise<unknown>;
}

export const enquiryRecord = (enquiryId: string) => `enquiry ${enquiryId}`;

export const ENQUIRY_FAILURE = 'Something went wrong. Try again.';

/** An enquiry, kept fresh until it is closed, and what either side does with it: one thing at a time. */
export function useEnquiry(enquiryId: string) {
  const queries = useQueryClient();
  const live = usePolledQuery({
    queryKey: ['pro-enquiry', enquiryId],
    queryFn: () => getEnquiry(enquiryId),
    // Before the first answer `now` is undefined and polling goes on; a closed enquiry gives false
    // instead of a period.
    pollMs: (now) => !(now && isClosedEnquiry(now.enquiry)) && POLL_MS.conversation,
  });
  const work = useCustomerWrites({
    record: enquiryRecord(enquiryId),
    query: live,
    failureText: ENQUIRY_FAILURE,
  });

  const act = ({ send, ...action }: EnquiryAction) =>
    void work.write({
      ...action,
      send: async () => {
        refuseUnless(live.isLive, 'Connect and check the latest enquiry before trying again.');
        return send();
      },
      // Compared with ===, so `agreement` must give a plain value such as a string: two separately
      // built objects would never be equal.
      isAsSeen: (now) => agreement(now) === agreement(live.data),
      onDone: () => refreshChats(queries),
      changedText: 'This enquiry has changed. Check it before you go on.',
    });

  return { live, work, act, canAct: live.isCurrent && !work.busy };
}

export type EnquiryPage = ReturnType<typeof useEnquiry>;

/** What the parts of the page work with. */
export interface EnquiryPartProps {
  page: EnquiryPage;
  thread: ServiceEnquiryThread;
}

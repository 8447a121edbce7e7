import { useRecordWork } from '@marevo/ui/writes';
import { useQueryClient } from '@tanstack/react-query';
import { getEnquiry } from '../../api/calls/professionals';
import { sessionRevision } from '../../api/clientSession';
import { failureText } from '../../api/serverMessage';
import { POLL_MS, refreshChats } from '../../chats/chatsQuery';
import type { ServiceEnquiryThread } from '../../records/assets/ServiceEnquiry';
import { refuseUnless } from '../../shared/beforeSending';
import { useLiveQuery } from '../../shared/useLiveQuery';
import { agreement, isClosedEnquiry } from './enquiryRules';

interface EnquiryAction {
  /** Tells which button spins. */
  name: string;
  send: () => Promise<unknown>;
  /** Whether the enquiry shows it, after a lost answer. */
  isDone: (now: ServiceEnquiryThread) => boolean;
  onDone?: () => void;
  /** Goes out whatever the other side has done meanwhile. */
  isAlwaysWanted?: boolean;
}

/** An enquiry, kept fresh until it is closed, and what either side does with it: one thing at a time. */
export function useEnquiry(enquiryId: string) {
  const queries = useQueryClient();
  const live = useLiveQuery({
    queryKey: ['pro-enquiry', enquiryId],
    queryFn: () => getEnquiry(enquiryId),
    pollMs: (now) => !(now && isClosedEnquiry(now.enquiry)) && POLL_MS.conversation,
  });
  const work = useRecordWork(`enquiry:${sessionRevision()}:${enquiryId}`);

  const act = ({ send, isDone, onDone, isAlwaysWanted, name }: EnquiryAction) =>
    void work.write({
      name,
      send: async () => {
        refuseUnless(live.isLive, 'Connect and check the latest enquiry before trying again.');
        return (await send()) ?? true;
      },
      read: live.readNow,
      isDone,
      isAsSeen: (now) => isAlwaysWanted || agreement(now) === agreement(live.data),
      onDone: () => {
        refreshChats(queries);
        onDone?.();
      },
      messageOf: failureText,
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

import { useNetworkStatus } from '@marevo/ui';
import { useRecordWork } from '@marevo/ui/writes';
import { useNavigation } from '@react-navigation/native';
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { getProfessional, reportProfessional, sendEnquiry } from '../../api/calls/professionals';
import { sessionRevision } from '../../api/clientSession';
import { failureText } from '../../api/serverMessage';
import { refreshChats } from '../../chats/chatsQuery';
import type { ConsumerNavigation } from '../../navigation/ConsumerScreen';
import { useIsInFront } from '../../navigation/useIsInFront';
import type { ServiceEnquirySummary } from '../../records/assets/ServiceEnquiry';
import { refuseUnless } from '../../shared/beforeSending';
import { ownEnquiriesQuery } from '../professionalQueries';

type Enquiry = Parameters<typeof sendEnquiry>[1];

/** A professional's profile, and what a customer sends from there. */
export function useProfessional(partnerId: string) {
  const { online } = useNetworkStatus();
  const queries = useQueryClient();
  const navigation = useNavigation<ConsumerNavigation>();
  const isInFront = useIsInFront();
  const work = useRecordWork(`professional:${sessionRevision()}:${partnerId}`);
  const profile = useQuery({ queryKey: ['pro-profile', partnerId], queryFn: () => getProfessional(partnerId) });
  // Held for a lost answer: an enquiry that arrived all the same is the one that was not there before.
  const { data: before } = useQuery({ ...ownEnquiriesQuery, enabled: profile.data !== undefined && !profile.data.own });
  const readEnquiries = () => queries.fetchQuery({ ...ownEnquiriesQuery, staleTime: 0 });

  const ask = (enquiry: Enquiry) => {
    let known = before && idsOf(before);
    let sent: ServiceEnquirySummary | undefined;
    void work.write({
      name: 'enquiry',
      send: async () => {
        refuseUnless(online && !profile.isError, 'Connect and check the profile before trying again.');
        known ??= idsOf(await readEnquiries());
        return sendEnquiry(partnerId, enquiry);
      },
      read: readEnquiries,
      isDone: ({ enquiries }) => {
        sent = enquiries?.find(
          (one) =>
            known?.includes(one.enquiry_id) === false && one.partner?.business_name === profile.data?.business_name,
        );
        return sent !== undefined;
      },
      isAsSeen: () => true,
      messageOf: failureText,
      onDone: (answer) => {
        refreshChats(queries);
        const enquiryId = answer?.enquiryId ?? sent?.enquiry_id;
        if (enquiryId && isInFront()) navigation.navigate('ProfessionalEnquiry', { enquiryId });
      },
    });
  };

  const report = (description: string) =>
    void work.write({
      name: 'report',
      send: async () => (await reportProfessional(partnerId, description)) ?? true,
      read: async () => undefined,
      isDone: () => false,
      isAsSeen: () => true,
      messageOf: failureText,
    });

  return { online, profile, work, ask, report };
}

export type ProfessionalPage = ReturnType<typeof useProfessional>;

const idsOf = ({ enquiries }: { enquiries?: ServiceEnquirySummary[] | null }) =>
  (enquiries ?? []).map(({ enquiry_id }) => enquiry_id);

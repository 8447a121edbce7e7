/*
 * Loads a professional's profile and offers the two writes that start from it, an enquiry and a
 * report, through one `useCustomerWrites`. An enquiry notes which enquiries exist before it is
 * sent, so that after a lost answer a new one in the list can be recognised and opened. Either way
 * a finished enquiry leads to its conversation, if this page is still in front.
 */
import { useNetworkStatus } from '@marevo/ui';
import { readNow } from '@marevo/ui/client';
import type { SentForm } from '@marevo/ui/writes';
import { useNavigation } from '@react-navigation/native';
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { getProfessional, reportProfessional, sendEnquiry } from '../../api/calls/professionals';
import { refreshChats } from '../../chats/chatsQuery';
import type { ConsumerNavigation } from '../../navigation/ConsumerScreen';
import { useIsInFront } from '../../navigation/useIsInFront';
import type { ServiceEnquirySummary } from '../../records/assets/ServiceEnquiry';
import { lookFirst, refuseUnless } from '../../shared/beforeSending';
import { useCustomerWrites } from '../../shared/useCustomerWrites';
import { ownEnquiriesQuery } from '../professionalQueries';

type Enquiry = Parameters<typeof sendEnquiry>[1];

/** A professional's profile, and what a customer sends from there. */
export function useProfessional(partnerId: string) {
  const { online } = useNetworkStatus();
  const queries = useQueryClient();
  const navigation = useNavigation<ConsumerNavigation>();
  const isInFront = useIsInFront();
  const profile = useQuery({ queryKey: ['pro-profile', partnerId], queryFn: () => getProfessional(partnerId) });
  // Read for the case of a lost answer: an enquiry that was not there before is the one that arrived.
  const asked = useQuery({ ...ownEnquiriesQuery, enabled: profile.data !== undefined && !profile.data.own });
  const work = useCustomerWrites({
    record: `professional ${partnerId}`,
    query: asked,
    failureText: 'Something went wrong. Try again.',
  });
  // The business name ties a summary to this profile, so it narrows the search but needs the check
  // for new ids beside it.
  const isToThem = ({ partner }: ServiceEnquirySummary) => partner?.business_name === profile.data?.business_name;

  const ask = (enquiry: Enquiry, form: SentForm) => {
    // The ids as they stood before sending. If the list hasn't loaded yet, `send` fills this in.
    let known = asked.data && idsOf(asked.data);
    let sent: ServiceEnquirySummary | undefined;
    void work.write({
      name: 'enquiry',
      sends: enquiry,
      form,
      send: async () => {
        refuseUnless(online && !profile.isError, 'Connect and check the profile before trying again.');
        // Must come before `sendEnquiry`: a list read afterwards could already hold the new
        // enquiry, which would then pass for an old one. `??=` keeps a list that is already known,
        // even an empty one.
        known ??= idsOf(await lookFirst(() => readNow(queries, ownEnquiriesQuery)));
        return sendEnquiry(partnerId, enquiry);
      },
      // With ['e1'] known and e2 now in the list, e2 is taken as sent. If `known` is still
      // undefined, `known?.includes` gives undefined rather than false, so nothing counts as new.
      // Finding none gives 'unknown', since a missing entry doesn't prove that the enquiry failed
      // to arrive.
      isDone: ({ enquiries }) => {
        sent = enquiries?.find((one) => known?.includes(one.enquiry_id) === false && isToThem(one));
        return sent !== undefined || 'unknown';
      },
      isFinal: true,
      onDone: () => refreshChats(queries),
      // The server's answer names the enquiry; when it was lost, the one that `isDone` found takes
      // its place.
      close: (answer) => {
        const enquiryId = answer?.enquiryId ?? sent?.enquiry_id;
        if (enquiryId && isInFront()) navigation.navigate('ProfessionalEnquiry', { enquiryId });
      },
    });
  };

  const report = (description: string, form: SentForm) =>
    void work.write({
      name: 'report',
      sends: description,
      form,
      send: () => reportProfessional(partnerId, description),
      // Nothing that can be read shows whether the report arrived.
      isDone: () => 'unknown',
      isFinal: true,
    });

  return { partnerId, online, profile, work, ask, report };
}

export type ProfessionalPage = ReturnType<typeof useProfessional>;

/**
 * A missing or null list counts as no enquiries.
 */
const idsOf = ({ enquiries }: { enquiries?: ServiceEnquirySummary[] | null }) =>
  (enquiries ?? []).map(({ enquiry_id }) => enquiry_id);

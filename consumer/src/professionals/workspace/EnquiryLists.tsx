/*
 * Shows the two enquiry lists of the workspace: what customers asked the user's profiles, and what
 * the user asked others. Each section hands its query, a text for the empty case and a function
 * from enquiry to row words to one shared list. That list shows the state of the query and opens
 * the conversation of a tapped row. The queries are enabled through useWhileShown, and each
 * section stands on its own, so a failed read of one leaves the other usable.
 */
import { Button, codeWords, formatDate, ListGroup, QueryState, Row, Section, ThemedText } from '@marevo/ui';
import { useNavigation } from '@react-navigation/native';
import { type UseQueryResult, useQuery } from '@tanstack/react-query';
import type { ConsumerNavigation } from '../../navigation/ConsumerScreen';
import { useWhileShown } from '../../navigation/useWhileShown';
import type { ServiceEnquirySummary } from '../../records/assets/ServiceEnquiry';
import { joined } from '../../texts/joined';
import { ownEnquiriesQuery, receivedEnquiriesQuery } from '../professionalQueries';
import { DIRECTORY_TITLE } from '../professionalWords';
import { WholeTextRow } from '../WholeTextRow';

/** What customers asked the user's profiles. */
export const ReceivedEnquiries = () => (
  <Section title="Enquiries from customers" description="Also in Chats.">
    <EnquiryList
      query={useQuery({ ...receivedEnquiriesQuery, enabled: useWhileShown() })}
      empty="No enquiries yet."
      row={({ service_name, state, partner, source, last_message_at }) => ({
        title: joined([service_name, codeWords(state)], ' · '),
        text: joined(
          [
            partner?.business_name,
            source === 'CONTEXTUAL' ? 'about a listing' : 'directory',
            last_message_at && formatDate(last_message_at),
          ],
          ' · ',
        ),
      })}
    />
  </Section>
);

/** What the user asked others as a customer, and the way to more of them. */
export function AskedServices() {
  // Taken from the hook because the workspace renders this section without props.
  const navigation = useNavigation<ConsumerNavigation>();
  return (
    <Section title="Services you asked for" description="Your enquiries to professionals, as a customer.">
      <EnquiryList
        query={useQuery({ ...ownEnquiriesQuery, enabled: useWhileShown() })}
        empty="None yet. Find professionals from Marevo Motors or Marevo Property."
        row={({ partner, service_name, state }) => ({
          title: joined([partner?.business_name, service_name], ' · '),
          text: codeWords(state),
        })}
      />
      <Row wrap gap={2}>
        {(['MOTORS', 'PROPERTY'] as const).map((vertical) => (
          <Button
            key={vertical}
            variant="secondary"
            onPress={() => navigation.navigate('AssetProfessionals', { vertical })}
          >
            {DIRECTORY_TITLE[vertical]}
          </Button>
        ))}
      </Row>
    </Section>
  );
}

interface EnquiryListProps {
  /**
   * The answer may lack its list or hold null in its place. Both count as no enquiries.
   */
  query: UseQueryResult<{ enquiries?: ServiceEnquirySummary[] | null }>;
  empty: string;
  /**
   * Gives the words of a row only. The key and the tap come from the list, so they are the same in
   * both sections.
   */
  row: (enquiry: ServiceEnquirySummary) => { title: string; text: string };
}

function EnquiryList({ query, empty, row }: EnquiryListProps) {
  const navigation = useNavigation<ConsumerNavigation>();
  // The empty text stands inside the function given to QueryState, so it needs an answer that was
  // read: a refused read shows its failure and not "No enquiries yet."
  return (
    <QueryState query={query} compact>
      {({ enquiries: all }) =>
        !all?.length ? (
          <ThemedText tone="muted">{empty}</ThemedText>
        ) : (
          <ListGroup>
            {all.map((one) => (
              <WholeTextRow
                key={one.enquiry_id}
                {...row(one)}
                onPress={() => navigation.navigate('ProfessionalEnquiry', { enquiryId: one.enquiry_id })}
              />
            ))}
          </ListGroup>
        )
      }
    </QueryState>
  );
}

/*
 * Puts one enquiry on screen for either of its two sides. useEnquiry gives the page its live query
 * and its work state, and the parts get both along with the thread, so that they act on the same
 * data and know of each other's running work. The viewer's role, canSettle and the presence of a
 * booking decide which parts appear.
 */
import {
  Badge,
  Button,
  codeWords,
  InlineAlert,
  ListGroup,
  ListRow,
  QueryState,
  Row,
  Screen,
  ThemedText,
} from '@marevo/ui';
import type { ConsumerScreenProps } from '../../navigation/ConsumerScreen';
import { joined } from '../../texts/joined';
import { FailureNote } from '../FailureNote';
import { BookAppointment } from './BookAppointment';
import { BookingSection } from './BookingSection';
import { EnquiryMessages } from './EnquiryMessages';
import { canSettle, isCustomer } from './enquiryRules';
import { QuotationCard } from './QuotationCard';
import { SendQuotation } from './SendQuotation';
import { useEnquiry } from './useEnquiry';

/** A customer and a professional talk, agree on a price and a time, and end the work: for either side. */
export function ProfessionalEnquiry({ route: { params }, navigation }: ConsumerScreenProps<'ProfessionalEnquiry'>) {
  const page = useEnquiry(params.enquiryId);
  const { live, work } = page;
  const { data: thread, online, isError } = live;
  // Covers loading and failure before there is any thread. Offline without an error also gets the
  // warning; after an error it is left out here. Once a thread is there, it stays on screen in
  // both cases, with the warning near the end.
  if (!thread) {
    return (
      <Screen title="Enquiry" width="reading">
        <QueryState query={live} skeleton="detail">
          {() => null}
        </QueryState>
        {!online && !isError && <Outdated />}
      </Screen>
    );
  }
  const { enquiry, professional, listing, booking } = thread;
  const { partnerId, professionLabel, name } = professional;
  // Customers see the professional's name as the title and can open the profile; professionals see
  // the customer's name, or 'Customer' without one.
  const isOwn = isCustomer(thread);
  const part = { page, thread };
  // The quotation stands above the forms because BookingSection speaks of "the price above". A
  // settling form and a booking can show together: after a DECLINED booking the customer can book
  // again with the old one still below, and a professional can quote on a REQUESTED booking that
  // has no price.
  return (
    <Screen
      title={isOwn ? name : thread.customerName || 'Customer'}
      subtitle={joined([professionLabel, enquiry.service_name], ' · ')}
      width="reading"
    >
      <Row wrap gap={2}>
        <Badge>{codeWords(enquiry.state)}</Badge>
        {booking && <Badge>{`Booking: ${codeWords(booking.state)}`}</Badge>}
        <Badge>{enquiry.source === 'CONTEXTUAL' ? 'From a listing' : 'From the directory'}</Badge>
      </Row>
      {listing ? (
        <ListGroup>
          <ListRow
            title={`About: ${listing.title}`}
            subtitle="Open the listing"
            // Pushed: the listing may be open below already, and "Back" must lead here again. The profile does the
            // same.
            onPress={() => navigation.push('AssetListing', { listingId: listing.listing_id })}
          />
        </ListGroup>
      ) : (
        <ThemedText tone="muted">Not about a specific vehicle or property.</ThemedText>
      )}
      {isOwn && (
        <Button variant="secondary" onPress={() => navigation.push('ProfessionalProfile', { partnerId })}>
          View profile
        </Button>
      )}
      <EnquiryMessages {...part} />
      <QuotationCard thread={thread} />
      {canSettle(thread) && (isOwn ? <BookAppointment {...part} /> : <SendQuotation {...part} />)}
      {booking && <BookingSection {...part} booking={booking} />}
      {(!online || isError) && <Outdated />}
      {/* If a message could not be sent, the reason stands beside the message. */}
      <FailureNote text={work.failureOf('send') ? undefined : work.failureOf()} />
    </Screen>
  );
}

/**
 * Shared by the view without a thread and the full one, so that both give the same advice.
 */
const Outdated = () => <InlineAlert tone="warning">Connect and refresh to see the latest enquiry.</InlineAlert>;

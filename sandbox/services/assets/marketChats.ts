/*
 * Builds one list of a customer's market conversations by going through all asset leads and then
 * all service enquiries in the world. Each record's chat thread passes through row, which drops
 * threads that are not the customer's or don't match the search, and the rest gain the listing or
 * service details. Leads come first and enquiries after them, with no sorting by activity.
 */
import { assetLeadsIn } from '../../records/assetLead';
import type { ChatThread } from '../../records/chatThread';
import { serviceEnquiriesIn } from '../../records/serviceEnquiry';
import type { Shopper } from '../../records/shopper';
import type { World } from '../../server/World';
import { chatSides } from '../chat/chatSides';
import { inboxEntry, matchesSearch } from '../chat/chatView';
import { enquirySummary, professionalOf, sideIn } from '../professionals/enquiries';
import { listingOf } from './listings';

/** The conversation's row in the customer's list; none for a stranger or while it doesn't match the search. */
function row(world: World, thread: ChatThread, { memberId, wanted }: { memberId: string; wanted: string }) {
  const sides = chatSides(thread, memberId);
  const entry = sides && matchesSearch(world, thread, { sides, text: wanted }) && inboxEntry(world, thread, sides);
  if (!entry) return undefined;
  // Names the fields one by one, so anything else in the inbox entry stays out of the response.
  const { id, title, preview, last_activity_at, unread_count, avatar_url } = entry;
  return { id, title, preview, last_activity_at, unread_count, avatar_url };
}

/** The customer's conversations about vehicles and property, with buyers, sellers and professionals. */
export function marketChats(world: World, { customerId }: Shopper, wanted: string) {
  const leads = assetLeadsIn(world).flatMap((lead) => {
    const entry = row(world, lead.thread, { memberId: customerId, wanted });
    if (!entry) return [];
    const { title, vertical } = listingOf(world, lead);
    // The listing's title replaces the one from the chat entry. Strangers are gone by now, so
    // whoever is not the buyer is the seller.
    return [{ ...entry, kind: 'ASSET', title, vertical, role: lead.buyerId === customerId ? 'BUYER' : 'SELLER' }];
  });
  const enquiries = serviceEnquiriesIn(world).flatMap((enquiry) => {
    const role = sideIn(world, enquiry, customerId);
    const one = professionalOf(world, enquiry);
    // A professional's side of the thread belongs to the owner's id, so the thread is looked up
    // under that id.
    const memberId = role === 'PROFESSIONAL' ? one.ownerId : customerId;
    const entry = role && row(world, enquiry.thread, { memberId, wanted });
    if (!entry) return [];
    const about = enquiry.listingId ? listingOf(world, { listingId: enquiry.listingId }).title : null;
    const { state, vertical } = enquirySummary(world, enquiry);
    const facts = { profession: one.kind, service: enquiry.service, asset_title: about, status: state };
    return [{ ...entry, kind: 'PROFESSIONAL', vertical, role, ...facts }];
  });
  return [...leads, ...enquiries];
}

/*
 * Gathers a customer's activity in one marketplace on a single screen: deals, buyers who wrote,
 * own inquiries, saved listings, searches and documents. useActivity supplies all the data along
 * with its reading and failure states. Leads and deals are first turned into plain rows of one
 * shape, which the same small list draws; the other parts have components of their own. Offers,
 * selling and visits are only buttons here, and open the same route again with a section.
 */
import {
  Button,
  codeWords,
  EmptyState,
  type IconName,
  InlineAlert,
  ListGroup,
  ListRow,
  LoadError,
  LoadingSkeleton,
  Screen,
  Section,
} from '@marevo/ui';
import { useNavigation } from '@react-navigation/native';
import type { ConsumerNavigation } from '../../navigation/ConsumerScreen';
import { Muted } from '../../orders/Muted';
import type { AssetLeadSummary } from '../../records/assets/AssetLead';
import type { AssetVertical } from '../../records/assets/AssetListing';
import { dealLine } from './dealLine';
import { ListingRow } from './ListingRow';
import { SavedSearches } from './SavedSearches';
import { SharedDocuments } from './SharedDocuments';
import { useActivity } from './useActivity';

/**
 * Both entries need the same three keys, since the screen looks them up by vertical without a
 * fallback.
 */
const WORDS = {
  MOTORS: { title: 'My vehicles', deals: 'My purchases and sales', selling: 'Vehicles I am selling' },
  PROPERTY: { title: 'My properties', deals: 'Deals', selling: 'Properties I am selling' },
};

/** What the customer buys, sells, asks and keeps in one marketplace. */
export function AssetWorkspaceContent({ vertical }: { vertical: AssetVertical }) {
  const navigation = useNavigation<ConsumerNavigation>();
  const activity = useActivity(vertical);
  // Several parts depend on isOwn: the assistant's button, the buyers who wrote and the shared
  // documents are left out when it is false. Deals, inquiries and saved listings don't depend on
  // it here.
  const { isOwn, online, isReading, deals, buyers, inquiries, saved } = activity;
  const words = WORDS[vertical];
  // It must be push: the target is the route that is already open, and a new copy on top lets the
  // customer come back to this overview.
  const open = (section: 'offers' | 'selling' | 'visits') => navigation.push('AssetWorkspace', { vertical, section });

  // Serves both buyers and inquiries, which differ only in the line under the title. Both open the
  // same lead screen by the lead's id.
  const lead = (one: AssetLeadSummary, line: string): ActivityRow => ({
    id: one.lead_id,
    title: one.listing.title,
    line,
    open: () => navigation.navigate('AssetLead', { leadId: one.lead_id }),
  });
  // Data that hasn't come yet counts as an empty list, so the rows can be built before the first
  // answer. A buyer's line joins the state of the lead and the message, parted by a dot.
  const buyersWhoWrote = (buyers.data?.leads ?? []).map((one) =>
    lead(one, `${codeWords(one.state)} · ${firstMessage(one)}`),
  );
  // The customer's own inquiries show the message alone, without the state.
  const asked = (inquiries.data?.leads ?? []).map((one) => lead(one, firstMessage(one)));
  const agreed = (deals.data?.deals ?? []).map((deal) => ({
    id: deal.deal_id,
    title: deal.listing.title,
    line: dealLine(deal),
    open: () => navigation.navigate('AssetDeal', { dealId: deal.deal_id }),
  }));

  // Deals always keep their section, while buyers, inquiries and saved listings vanish when empty.
  // "No deals yet" also waits for deals.isCurrent, because an empty list alone may only mean that
  // nothing has been read. The skeleton gives way to the error once a read has failed, and doesn't
  // show offline, where the warning stands instead.
  return (
    <Screen title={words.title} subtitle="Your buying and selling" width="reading">
      {isOwn && (
        <Button block icon="assistant" onPress={() => navigation.navigate('Assistant')}>
          Continue with Marevo AI
        </Button>
      )}
      {!online && (
        <InlineAlert tone="warning">
          Connect to refresh your property or vehicle activity. Saved information may be out of date.
        </InlineAlert>
      )}
      <Button
        variant="secondary"
        icon="refresh"
        disabled={!online || isReading}
        onPress={() => void activity.readAll()}
      >
        Refresh activity
      </Button>
      {online && activity.isWaiting && !activity.failure && <LoadingSkeleton label="Loading your activity" />}
      {activity.failure && (
        <LoadError compact error={activity.failure} onRetry={activity.readFailed} retrying={isReading} />
      )}
      <Button block variant="secondary" onPress={() => open('offers')}>
        My offers
      </Button>
      <Section title={words.deals}>
        {agreed.length > 0 && <ActivityRows icon="handshake" rows={agreed} />}
        {deals.isCurrent && agreed.length === 0 && <EmptyState compact icon="handshake" title="No deals yet" />}
      </Section>
      <Button block variant="secondary" onPress={() => open('selling')}>
        {words.selling}
      </Button>
      {isOwn && buyersWhoWrote.length > 0 && (
        <Section title="Buyers who contacted me">
          <ActivityRows icon="message" rows={buyersWhoWrote} />
        </Section>
      )}
      {asked.length > 0 && (
        <Section title="My inquiries">
          <ActivityRows icon="message" rows={asked} />
        </Section>
      )}
      <Button block variant="secondary" onPress={() => open('visits')}>
        My visits
      </Button>
      {!!saved.data?.saved?.length && (
        <Section title="Saved">
          <ListGroup>
            {saved.data.saved.map((listing) => (
              <ListingRow
                key={listing.listingId}
                listing={listing}
                onPress={() => navigation.push('AssetListing', { listingId: listing.listingId })}
              />
            ))}
          </ListGroup>
        </Section>
      )}
      <SavedSearches vertical={vertical} searches={activity.searches} />
      {isOwn && <SharedDocuments documents={activity.documents} />}
    </Screen>
  );
}

/**
 * What a lead and a deal have in common once they are ready to draw. The id is the row's key, so
 * it must be unique within one list.
 */
interface ActivityRow {
  id: string;
  title: string;
  line: string;
  open: () => void;
}

const ActivityRows = ({ icon, rows }: { icon: IconName; rows: ActivityRow[] }) => (
  <ListGroup>
    {rows.map(({ id, title, line, open }) => (
      <ListRow key={id} icon={icon} title={title} subtitle={<Muted text={line} />} onPress={open} />
    ))}
  </ListGroup>
);

/**
 * Messages may be missing or empty; the line is then an empty text rather than the word
 * "undefined".
 */
const firstMessage = ({ messages }: AssetLeadSummary): string => messages?.[0]?.body ?? '';

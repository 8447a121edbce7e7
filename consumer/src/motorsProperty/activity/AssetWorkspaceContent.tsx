import {
  Button,
  EmptyState,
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
import { enumWords } from '../../texts/enumWords';
import { dealLine } from './dealLine';
import { ListingRow } from './ListingRow';
import { SavedSearches } from './SavedSearches';
import { SharedDocuments } from './SharedDocuments';
import { useActivity } from './useActivity';

const WORDS = {
  MOTORS: { title: 'My vehicles', deals: 'My purchases and sales', selling: 'Vehicles I am selling' },
  PROPERTY: { title: 'My properties', deals: 'Deals', selling: 'Properties I am selling' },
};

/** What the customer buys, sells, asks and keeps in one marketplace. */
export function AssetWorkspaceContent({ vertical }: { vertical: AssetVertical }) {
  const navigation = useNavigation<ConsumerNavigation>();
  const activity = useActivity(vertical);
  const { isOwn, online, isReading, deals, buyers, inquiries, saved } = activity;
  const words = WORDS[vertical];
  const allDeals = deals.data?.deals ?? [];
  const open = (section: 'offers' | 'selling' | 'visits') => navigation.push('AssetWorkspace', { vertical, section });

  const leads = (title: string, all: AssetLeadSummary[] = [], lineOf: (lead: AssetLeadSummary) => string) =>
    all.length > 0 && (
      <Section title={title}>
        <ListGroup>
          {all.map((lead) => (
            <ListRow
              key={lead.lead_id}
              icon="message"
              title={lead.listing.title}
              subtitle={<Muted text={lineOf(lead)} />}
              onPress={() => navigation.navigate('AssetLead', { leadId: lead.lead_id })}
            />
          ))}
        </ListGroup>
      </Section>
    );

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
        {allDeals.length > 0 && (
          <ListGroup>
            {allDeals.map((deal) => (
              <ListRow
                key={deal.deal_id}
                icon="handshake"
                title={deal.listing.title}
                subtitle={<Muted text={dealLine(deal)} />}
                onPress={() => navigation.navigate('AssetDeal', { dealId: deal.deal_id })}
              />
            ))}
          </ListGroup>
        )}
        {deals.isCurrent && allDeals.length === 0 && <EmptyState icon="handshake" title="No deals yet" />}
      </Section>
      <Button block variant="secondary" onPress={() => open('selling')}>
        {words.selling}
      </Button>
      {isOwn &&
        leads(
          'Buyers who contacted me',
          buyers.data?.leads,
          (lead) => `${enumWords(lead.state)} · ${firstMessage(lead)}`,
        )}
      {leads('My inquiries', inquiries.data?.leads, firstMessage)}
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
                onPress={() => navigation.navigate('AssetListing', { listingId: listing.listingId })}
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

const firstMessage = ({ messages }: AssetLeadSummary): string => messages?.[0]?.body ?? '';

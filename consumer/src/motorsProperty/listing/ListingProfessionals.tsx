/*
 * Lists professions that can help with one listing and opens the search for the one pressed. The
 * query is keyed by the listing, and its `actions` become the rows. A press passes the action's
 * `code` on as the profession to look for.
 */
import { ListGroup, ListRow, Section, ThemedText } from '@marevo/ui';
import { useNavigation } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import type { ConsumerNavigation } from '../../navigation/ConsumerScreen';
import type { AssetVertical } from '../../records/assets/AssetListing';
import { listingProfessionalsQuery } from '../assetQueries';

/**
 * Further actions are cut off without a hint: of 8, the first 6 in the order received are shown.
 */
const MOST_SHOWN = 6;

/** Professions that help with a listing, if there are any. */
export function ListingProfessionals({ listingId, vertical }: { listingId: string; vertical: AssetVertical }) {
  const navigation = useNavigation<ConsumerNavigation>();
  const { data } = useQuery(listingProfessionalsQuery(listingId));
  // Loading, a failed first read and an empty answer all end here as an empty list, so the section
  // stays away rather than showing a heading with no rows.
  const actions = data?.actions ?? [];
  if (actions.length === 0) return null;
  return (
    <Section
      title="Professional help"
      description="Optional, independent professionals for this listing. Booking one never changes the sale or its payment."
    >
      <ListGroup>
        {actions.slice(0, MOST_SHOWN).map(({ code, action, reason, available }) => (
          <ListRow
            key={code}
            title={action}
            subtitle={
              <ThemedText variant="bodySmall" tone="muted">
                {`${reason} · ${available ? `${available} approved` : 'none approved yet'}`}
              </ThemedText>
            }
            onPress={() => navigation.navigate('AssetProfessionals', { vertical, listingId, profession: code })}
          />
        ))}
      </ListGroup>
    </Section>
  );
}

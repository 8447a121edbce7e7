import { Button, IntoView, Row, Stack } from '@marevo/ui';
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import type { ConsumerNavigation } from '../../navigation/ConsumerScreen';
import type { AssetListing } from '../../records/assets/AssetListing';
import { MotorOffers } from '../offers/MotorOffers';
import { MotorVisitPicker } from '../visits/MotorVisitPicker';
import { QuestionPanel } from './QuestionPanel';
import type { ListingWrites } from './useListingWrites';
import type { Panels, PropertyPanel } from './usePanels';

const PROPERTY_QUESTIONS = [
  'Is this still available?',
  'Can I see the property?',
  'Are the ownership documents available?',
].map((text) => ({ label: text, text }));

interface PropertyBuyingProps {
  listing: AssetListing;
  writes: ListingWrites;
  panels: Panels<PropertyPanel>;
}

/** What a buyer can do about a property: check it, ask, see it, and make an offer. */
export function PropertyBuying({ listing, writes, panels }: PropertyBuyingProps) {
  const navigation = useNavigation<ConsumerNavigation>();
  const [question, setQuestion] = useState('');
  const { canBuy, work } = writes;
  const { open, toggle } = panels;
  return (
    <>
      <Button
        block
        variant="secondary"
        icon="shield"
        disabled={work.busy}
        trailingIcon={open === 'checks' ? 'chevron-up' : 'chevron-down'}
        expanded={open === 'checks'}
        onPress={() => toggle('checks')}
      >
        Check before you buy
      </Button>
      <Button block icon="message" disabled={!canBuy} expanded={open === 'contact'} onPress={() => toggle('contact')}>
        Ask the seller
      </Button>
      <Row gap={2}>
        <Button
          variant="secondary"
          disabled={!canBuy}
          expanded={open === 'visit'}
          onPress={() => toggle('visit')}
          style={styles.half}
        >
          See the property
        </Button>
        <Button
          variant="secondary"
          disabled={!canBuy}
          expanded={open === 'offer'}
          onPress={() => toggle('offer')}
          style={styles.half}
        >
          {listing.negotiable ? 'Make an offer' : 'Request purchase'}
        </Button>
      </Row>
      {open === 'contact' && (
        <IntoView>
          <QuestionPanel
            writes={writes}
            intro="Keep communication and payments on Marevo."
            choices={PROPERTY_QUESTIONS}
            text={question}
            onChange={setQuestion}
          />
        </IntoView>
      )}
      {open === 'visit' && (
        <IntoView>
          <Stack gap={3}>
            <MotorVisitPicker
              disabled={!canBuy}
              label="Request property viewing"
              onChoose={(startsAt) => writes.requestVisit({ kind: 'VIEWING', startsAt })}
            />
            <Button variant="secondary" onPress={writes.openVisits}>
              My visits
            </Button>
          </Stack>
        </IntoView>
      )}
      {open === 'offer' && (
        <IntoView>
          <Stack gap={3}>
            <MotorOffers listing={listing} vertical="PROPERTY" />
            <Button
              variant="secondary"
              onPress={() => navigation.navigate('AssetWorkspace', { vertical: 'PROPERTY', section: 'offers' })}
            >
              My offers
            </Button>
          </Stack>
        </IntoView>
      )}
    </>
  );
}

const styles = StyleSheet.create({ half: { flex: 1 } });

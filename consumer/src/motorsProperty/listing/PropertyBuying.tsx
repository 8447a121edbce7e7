/*
 * Gives a buyer of a property the buttons for checks, questions, viewings and offers, and draws
 * the panel that is open. As with vehicles, `panels.open` names one panel at a time, and requests
 * go through `writes`. The 'checks' button only changes that shared state: its content is not
 * drawn here, so whoever holds `panels` has to show it.
 */
import { Button, IntoView, Row, Stack } from '@marevo/ui';
import { useNavigation } from '@react-navigation/native';
import type { ConsumerNavigation } from '../../navigation/ConsumerScreen';
import type { AssetListing } from '../../records/assets/AssetListing';
import { NoLongerForSale } from '../NoLongerForSale';
import { MotorOffers } from '../offers/MotorOffers';
import { MotorVisitPicker } from '../visits/MotorVisitPicker';
import { PanelButton } from './PanelButton';
import { QuestionPanel } from './QuestionPanel';
import type { ListingWrites } from './useListingWrites';
import type { Panels, PropertyPanel } from './usePanels';

/**
 * Label and text are the same string, so what the buyer picks is worded exactly like the question
 * itself.
 */
const PROPERTY_QUESTIONS = [
  'Is this still available?',
  'Can I see the property?',
  'Are the ownership documents available?',
].map((text) => ({ label: text, text }));

interface PropertyBuyingProps {
  listing: AssetListing;
  writes: ListingWrites;
  /**
   * Typed with the property's own panel names, which include 'checks'.
   */
  panels: Panels<PropertyPanel>;
}

/** What a buyer can do about a property: check it, ask, see it, and make an offer. */
export function PropertyBuying({ listing, writes, panels }: PropertyBuyingProps) {
  const navigation = useNavigation<ConsumerNavigation>();
  // Two different locks: `canBuy` holds back asking, visiting and offering, while the checks wait
  // only for a running write. They can thus still be read when buying is not possible.
  const { canBuy, work } = writes;
  const { open } = panels;
  // An offer is called a purchase request unless `negotiable` is true, so a missing value reads as
  // "Request purchase"; MotorBuying treats a missing value the other way round. The only kind of
  // visit is 'VIEWING', and it is requested without a callback, so nothing here folds the panel
  // after sending. The links to the buyer's visits and offers are not tied to `canBuy` and keep
  // working when it is false.
  return (
    <>
      <PanelButton
        panels={panels}
        panel="checks"
        label="Check before you buy"
        block
        icon="shield"
        disabled={work.busy}
      />
      <NoLongerForSale listing={listing} isAgreed />
      <PanelButton
        panels={panels}
        panel="contact"
        label="Ask the seller"
        variant="primary"
        block
        icon="message"
        disabled={!canBuy}
      />
      <Row gap={2} evenButtons>
        <PanelButton panels={panels} panel="visit" label="See the property" disabled={!canBuy} />
        <PanelButton
          panels={panels}
          panel="offer"
          label={listing.negotiable ? 'Make an offer' : 'Request purchase'}
          disabled={!canBuy}
        />
      </Row>
      {open === 'contact' && (
        <IntoView>
          <QuestionPanel
            writes={writes}
            intro="Keep communication and payments on Marevo."
            choices={PROPERTY_QUESTIONS}
          />
        </IntoView>
      )}
      {open === 'visit' && (
        <IntoView>
          <Stack gap={3} evenButtons>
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
          <Stack gap={3} evenButtons>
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

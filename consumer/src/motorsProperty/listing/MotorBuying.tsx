/*
 * Lets a buyer ask about a vehicle, request a visit or test drive, and make an offer. The buttons
 * toggle one shared `panels` state, and the panel whose name equals `open` is drawn below them.
 * Requests go out through `writes`, whose outcomes are shown beneath the panels. Those outcomes
 * stand outside the panels on purpose: a panel may be folded away once its request is through, and
 * the message must outlive it.
 */
import { Button, IntoView, Row, Stack, ThemedText } from '@marevo/ui';
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { motorChatChoices } from '../../chats/merchant/motorChatChoices';
import type { ConsumerNavigation } from '../../navigation/ConsumerScreen';
import type { AssetListing } from '../../records/assets/AssetListing';
import { isRouteOpen } from '../../session/isRouteOpen';
import { NoLongerForSale } from '../NoLongerForSale';
import { MotorOffers } from '../offers/MotorOffers';
import { SimpleMotorVisitPicker } from '../visits/SimpleMotorVisitPicker';
import { CheckVisits } from './CheckVisits';
import { PanelButton } from './PanelButton';
import { QuestionPanel } from './QuestionPanel';
import type { ListingWrites } from './useListingWrites';
import type { MotorPanel, Panels } from './usePanels';
import { WriteOutcome } from './WriteOutcome';

interface MotorBuyingProps {
  listing: AssetListing;
  /**
   * The same object that the rest of the page uses, so a request started elsewhere on the page
   * also counts here.
   */
  writes: ListingWrites;
  panels: Panels<MotorPanel>;
}

/** What a buyer can do about a vehicle: ask, see it, and make an offer. */
export function MotorBuying({ listing, writes, panels }: MotorBuyingProps) {
  // Holds back the three panel buttons as well as the visit picker and the offers inside them,
  // because a panel may already be unfolded when buying stops being possible.
  const { canBuy } = writes;
  // A single name, so opening the visit panel while the chat question is open replaces it.
  const { open } = panels;
  // Only an explicit false means a fixed price. With null or undefined the button still reads
  // "Make an offer", and the chat choices are those for a negotiable price.
  const isFixed = listing.negotiable === false;
  return (
    <>
      <NoLongerForSale listing={listing} isAgreed />
      <PanelButton
        panels={panels}
        panel="contact"
        label={open === 'contact' ? 'Close chat question' : 'Chat with seller'}
        variant="primary"
        block
        icon="message"
        disabled={!canBuy}
      />
      <Row gap={2} evenButtons>
        <PanelButton
          panels={panels}
          panel="visit"
          label={open === 'visit' ? 'Close visit' : 'See vehicle'}
          disabled={!canBuy}
        />
        <PanelButton
          panels={panels}
          panel="offer"
          label={open === 'offer' ? 'Close offer' : isFixed ? 'Offer asking price' : 'Make an offer'}
          disabled={!canBuy}
        />
      </Row>
      {open === 'contact' && (
        <IntoView>
          <QuestionPanel
            writes={writes}
            intro="Ask through Marevo. Keep payment and contact details on the platform."
            choices={motorChatChoices('VEHICLE', 'BUYER', !isFixed)}
          />
        </IntoView>
      )}
      {open === 'visit' && (
        <IntoView>
          <MotorVisit listingId={listing.listingId} writes={writes} onRequested={panels.close} />
        </IntoView>
      )}
      {open === 'offer' && (
        <IntoView>
          <MotorOffers listing={listing} listingLive={writes.isLive} listingBusy={!canBuy} />
        </IntoView>
      )}
      <WriteOutcome writes={writes} name="question" done="Request sent." />
      <WriteOutcome writes={writes} name="visit" done="Request sent. The seller must confirm the time.">
        <CheckVisits writes={writes} />
      </WriteOutcome>
    </>
  );
}

interface MotorVisitProps {
  listingId: string;
  writes: ListingWrites;
  /**
   * Handed to `requestVisit` along with the request. The page gives `panels.close` here, which
   * unmounts this part and so forgets the chosen kind.
   */
  onRequested: () => void;
}

function MotorVisit({ listingId, writes, onRequested }: MotorVisitProps) {
  const navigation = useNavigation<ConsumerNavigation>();
  // Undefined until the buyer chooses, and the time picker stays hidden until then, so no request
  // can go out without a kind.
  const [kind, setKind] = useState<'VIEWING' | 'TEST_DRIVE'>();
  const { canBuy, work, requestVisit } = writes;
  // Decides both the question about a mechanic and the button below it, so that the text never
  // offers help that cannot be reached.
  const canFindInspector = isRouteOpen('AssetProfessionals');
  // Draws one of the two choices. It is a plain function and not a component, so it shares `kind`
  // and `work` without props. The choice is locked while a request is running, to keep the kind on
  // screen the same as the one being sent.
  const choice = (one: typeof kind, label: string) => (
    <Button
      variant={kind === one ? 'primary' : 'secondary'}
      selected={kind === one}
      disabled={work.busy}
      onPress={() => setKind(one)}
      style={styles.half}
    >
      {label}
    </Button>
  );
  // The picker sits under `key={kind}`, so changing from a viewing to a test drive mounts a fresh
  // one. A time picked for the first is then not carried over to the second.
  return (
    <Stack gap={3}>
      <ThemedText variant="subheading">What would you like to do?</ThemedText>
      <Row gap={2}>
        {choice('VIEWING', 'See vehicle')}
        {choice('TEST_DRIVE', 'Test drive')}
      </Row>
      <ThemedText>
        {`${canFindInspector ? 'Want a mechanic to check it? ' : ''}A test drive is not an inspection.`}
      </ThemedText>
      {canFindInspector && (
        <Button
          block
          variant="secondary"
          disabled={!canBuy}
          onPress={() =>
            navigation.navigate('AssetProfessionals', {
              vertical: 'MOTORS',
              listingId,
              profession: 'VEHICLE_INSPECTOR',
            })
          }
        >
          Find an inspector
        </Button>
      )}
      {kind && (
        <IntoView key={kind}>
          <SimpleMotorVisitPicker
            disabled={!canBuy}
            label={kind === 'VIEWING' ? 'Send visit request' : 'Send test drive request'}
            onChoose={(startsAt) => requestVisit({ kind, startsAt }, onRequested)}
          />
        </IntoView>
      )}
    </Stack>
  );
}

const styles = StyleSheet.create({ half: { flex: 1 } });

/*
 * Offers the actions that are not part of buying: comparing the vehicle, refreshing its details
 * and reporting the listing. Comparing and refreshing are folded behind a local switch, while the
 * report form is one of the page's shared panels. A report goes from the form through
 * `writes.report`, and its outcome is shown outside the form, so it can still be read once the
 * form is closed.
 */
import { Button, IntoView, Stack, TextInput, ThemedText } from '@marevo/ui';
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import type { ConsumerNavigation } from '../../navigation/ConsumerScreen';
import { selectedReason } from '../../orders/returns/partReturns';
import { useCustomerForm } from '../../shared/useCustomerForm';
import { joined } from '../../texts/joined';
import { PanelButton } from './PanelButton';
import { RefreshDetails } from './RefreshDetails';
import type { ListingWrites } from './useListingWrites';
import type { MotorPanel, Panels } from './usePanels';
import type { ListingCopy } from './usePolledListing';
import { WriteOutcome } from './WriteOutcome';

interface MotorMoreActionsProps {
  copy: ListingCopy;
  writes: ListingWrites;
  panels: Panels<MotorPanel>;
}

/** Comparing a vehicle with others, and reporting it. */
export function MotorMoreActions({ copy, writes, panels }: MotorMoreActionsProps) {
  const navigation = useNavigation<ConsumerNavigation>();
  // Local, unlike the report panel. Opening another panel therefore leaves these actions unfolded.
  const [isShown, setShown] = useState(false);
  const { listingId, title, vehicle } = copy.data.listing;
  const { busy } = writes.work;
  // Read from the shared panels, so the form also disappears when another panel is unfolded.
  const isReporting = panels.open === 'report';

  // Pushes a new market screen rather than going back to one already in the stack, so the back
  // action returns to this vehicle. The search starts from make and model, and `compareSeed`
  // carries this listing along as the first to compare.
  const compare = () =>
    navigation.push('AssetMarket', {
      vertical: 'MOTORS',
      motorSection: 'vehicles',
      q: joined([vehicle?.make, vehicle?.model], ' '),
      compareSeed: { listingId, title },
    });
  return (
    <>
      <Button
        block
        variant="secondary"
        disabled={busy}
        expanded={isShown}
        onPress={() => {
          setShown(!isShown);
          // Toggling in either direction folds the report away too, though its button lies outside
          // the switch. The check matters: closing without it would also shut an unrelated panel,
          // such as an offer.
          if (isReporting) panels.close();
        }}
      >
        {isShown ? 'Hide other actions' : 'Other actions'}
      </Button>
      {isShown && (
        <>
          <Button block variant="secondary" disabled={busy || !writes.isOpen} onPress={compare}>
            Compare vehicles
          </Button>
          <RefreshDetails copy={copy} writes={writes} />
        </>
      )}
      <PanelButton
        panels={panels}
        panel="report"
        label={isReporting ? 'Close report' : 'Report listing'}
        block
        disabled={busy}
      />
      <WriteOutcome
        writes={writes}
        name="report"
        done="Report received. Marevo will check it. This does not mean the report has been confirmed."
      />
      {isReporting && (
        <IntoView>
          <MotorReportForm writes={writes} onClose={panels.close} />
        </IntoView>
      )}
    </>
  );
}

/**
 * Pairs of the code sent as the report's `kind` and the text on its button. The texts also go into
 * the description through `selectedReason`, so changing one changes what is sent.
 */
const VEHICLE_REPORTS = [
  ['ALREADY_SOLD', 'Already sold'],
  ['MISLEADING_LISTING', 'Wrong photos or details'],
  ['OWNERSHIP_DISPUTE', 'Ownership problem'],
  ['AUTHORITY_DISPUTE', 'Seller may lack permission'],
  ['FRAUD_REPORT', 'Possible fraud'],
] as const;

function MotorReportForm({ writes, onClose }: { writes: ListingWrites; onClose: () => void }) {
  // `isCurrent` has to hold before a report can be sent, besides a chosen reason.
  const { listingId, isCurrent, work, report } = writes;
  // The listing's id is part of the form's name, so that what was typed about one vehicle is not
  // taken for a report on another. An empty `reason` means that nothing is chosen yet.
  const form = useCustomerForm(`report ${listingId}`, { reason: '', details: '' });
  const { reason, details } = form.values;
  // The chosen code travels alone as `kind`, and the description combines the reason with the
  // optional details. The form and `onClose` go along, as `report` is what decides when they are
  // used.
  const send = () =>
    report({ kind: reason, description: selectedReason(VEHICLE_REPORTS, reason, details) }, form, onClose);
  return (
    <Stack gap={3}>
      <ThemedText variant="subheading">What is wrong with this listing?</ThemedText>
      {VEHICLE_REPORTS.map(([code, text]) => (
        <Button
          key={code}
          block
          variant={reason === code ? 'primary' : 'secondary'}
          selected={reason === code}
          onPress={() => form.change({ reason: code })}
        >
          {text}
        </Button>
      ))}
      <TextInput
        label="More details (optional)"
        multiline
        value={details}
        onChangeText={(text) => form.change({ details: text })}
        editable={!work.busy}
      />
      <Button block disabled={!isCurrent || reason === ''} loading={work.running === 'report'} onPress={send}>
        Send report
      </Button>
    </Stack>
  );
}

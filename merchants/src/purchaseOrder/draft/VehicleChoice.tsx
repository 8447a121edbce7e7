/*
 * Lists the vehicles of a quote and turns a tap into a change of the order's delivery. If a
 * vehicle is required, the list stands open with none selected. Otherwise it sits behind a button,
 * and when closed it shows just the vehicle chosen before. A last button hands the choice back to
 * Marevo.
 */
import { Button, Stack } from '@marevo/ui';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { moneyText } from '../../records/moneyText';
import type { PurchaseOrderChange, PurchaseOrderQuote } from '../../records/OrderQuote';
import { DraftChoice } from './DraftChoice';
import type { Draft } from './useDraft';

/**
 * 'AUTO' is never sent as a preference: it becomes empty options, which name no vehicle.
 */
const byVehicle = (preference: string): PurchaseOrderChange => ({
  delivery_mode: 'MAREVO_DELIVERY',
  delivery_options: preference === 'AUTO' ? {} : { vehicle_preference: preference },
});

interface VehicleChoiceProps {
  draft: Draft;
  quote: PurchaseOrderQuote;
}

/** The vehicles with which Marevo can bring the goods. Some goods need one to be chosen. */
export function VehicleChoice({ draft, quote }: VehicleChoiceProps) {
  const { busy, isCurrent, change, reviewSending } = draft;
  const {
    available,
    vehicle_choice_required: isRequired,
    vehicle_options: vehicles,
  } = quote.delivery_options.MAREVO_DELIVERY;
  const { chosen_vehicle: chosen, chosen_delivery_mode: mode } = quote;
  // Both a missing vehicle and 'AUTO' count as no choice. isOpen below follows this value until
  // the buyer first taps the button; from then on the tapped state holds, even if the choice
  // changes.
  const hasChosen = chosen != null && chosen !== 'AUTO';
  // Open if a vehicle was chosen: the order may hold fewer goods by now, for which a cheaper one would do.
  const [isOpen = hasChosen, setIsOpen] = useState<boolean>();
  // An optional choice shows only once Marevo delivery is the chosen mode, while a required one
  // shows before that. An empty list hides both.
  const isOffered = vehicles.length > 0 && (isRequired || mode === 'MAREVO_DELIVERY');
  const showsAll = isRequired || isOpen;

  return (
    <>
      {isOffered && !isRequired && (
        <Button
          block
          variant="secondary"
          expanded={isOpen}
          disabled={busy}
          onPress={() => {
            // The same call as "Go back" in SendDraft: the buyer leaves the question about sending
            // before looking at other vehicles, which may change the price.
            reviewSending(false);
            setIsOpen(!isOpen);
          }}
        >
          {isOpen ? 'Hide vehicle choices' : 'Change delivery vehicle'}
        </Button>
      )}
      {isOffered && (showsAll || hasChosen) && (
        <Stack gap={2} style={styles.vehicles}>
          {vehicles
            .filter(({ preference }) => showsAll || preference === chosen)
            .map(({ preference, label, delivery_total }) => (
              <DraftChoice
                key={preference}
                draft={draft}
                name={preference}
                label={`${label} · ${quote.wholesaler_pays_marevo_delivery ? 'Shop pays' : moneyText(delivery_total)}`}
                icon="truck"
                selected={!isRequired && preference === chosen}
                disabled={!isCurrent}
                change={byVehicle(preference)}
              />
            ))}
        </Stack>
      )}
      {hasChosen && !isRequired && ((isOffered && isOpen) || !available) && (
        <Button
          block
          variant="secondary"
          disabled={!isCurrent}
          onPress={() => change(byVehicle('AUTO'), { part: 'place' })}
        >
          Let Marevo choose again
        </Button>
      )}
    </>
  );
}

// Indented, since other ways of delivery may follow.
const styles = StyleSheet.create({ vehicles: { marginLeft: 24 } });

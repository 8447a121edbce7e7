/*
 * Renders a row of buttons for moving between the stages of a listing. Normally it shows all the
 * stages of the vehicle or property list, plus one for the review or the status at the end. For a
 * guided vehicle before the review it shows just the stage before the current one.
 */
import { Button, Row } from '@marevo/ui';
import { MOTOR_STAGES, type MotorStage, type SellerListingStage } from '../sellingWords/motorStages';
import type { ListingEditor } from './useListingEditor';

const VEHICLE: [SellerListingStage, string][] = [
  ['PHOTOS', 'Photos'],
  ['DETAILS', 'Vehicle'],
  ['CONDITION', 'Condition'],
  ['PRICE', 'Price & place'],
  ['DOCUMENTS', 'Private documents'],
];

const PROPERTY: typeof VEHICLE = [
  ['PHOTOS', 'Photos'],
  ['DETAILS', 'Details'],
  ['LOCATION', 'Location'],
  ['PRICE', 'Price'],
  ['DOCUMENTS', 'Private documents'],
];

/** The stages of a listing. While a vehicle is described for the first time, only the way back. */
export function StageTabs({ editor: { isVehicle, isGuided, stage, goTo, work } }: { editor: ListingEditor }) {
  const tabs = isVehicle ? VEHICLE : PROPERTY;
  // Properties are not led this way, so they show the full row even while guided.
  const isLed = isVehicle && isGuided && stage !== 'REVIEW' && stage !== 'STATUS';
  // The first stage gives index -1 and a stage outside MOTOR_STAGES gives -2. Both read as
  // undefined, which matches no tab.
  const before = MOTOR_STAGES[MOTOR_STAGES.indexOf(stage as MotorStage) - 1];
  // A guided listing ends in the review, any other in its status.
  const last: (typeof VEHICLE)[number] = isGuided ? ['REVIEW', 'Review'] : ['STATUS', 'Status'];
  const shown = isLed ? tabs.filter(([one]) => one === before) : [...tabs, last];
  // Reached when a led vehicle has no earlier stage to go back to; an empty row would still take
  // up its gap in the layout.
  if (shown.length === 0) return null;
  return (
    <Row wrap gap={2}>
      {shown.map(([one, label]) => (
        <Button
          key={one}
          size="sm"
          variant={one === stage ? 'primary' : 'secondary'}
          selected={isLed ? undefined : one === stage}
          disabled={work.busy}
          onPress={() => goTo(one)}
        >
          {isLed ? `Back: ${label}` : label}
        </Button>
      ))}
    </Row>
  );
}

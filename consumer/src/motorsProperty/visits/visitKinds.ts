import type { ComponentType } from 'react';
import type { AssetAppointment, VisitMove } from '../../records/assets/AssetAppointment';
import type { AssetVertical } from '../../records/assets/AssetListing';
import { MotorVisitPicker } from './MotorVisitPicker';
import { propertyVisitKind, VISIT_ACTION_LABEL } from './propertyVisitWords';
import { SimpleMotorVisitPicker } from './SimpleMotorVisitPicker';
import { motorVisitActions, motorVisitStatus, visitActions } from './visitRules';
import { motorVisitTime, visitTime } from './visitTime';
import { MOTOR_VISIT_LABEL, motorVisitKind, visitStatus } from './visitWords';

interface NewTimeProps {
  label: string;
  movedFrom: string;
  disabled: boolean;
  onChoose: (startsAt: string) => void;
  onBack: () => void;
}

/** What differs between visits to vehicles and visits to property. */
interface VisitKind {
  kindOf: (kind: string) => string;
  time: (startsAt: string) => string;
  status: (visit: AssetAppointment) => string;
  actions: (visit: AssetAppointment) => VisitMove[];
  /** Whether the button of a move stands out among those of the visit. */
  isMain: (move: VisitMove, place: number) => boolean;
  label: Record<VisitMove, string>;
  /** The text of the button that confirms a move. */
  yes: (label: string) => string;
  /** Asks for the new time of a visit that is moved. */
  Picker: ComponentType<NewTimeProps>;
  /**
   * Whether all else waits while the user decides on a visit: the question takes the place of the buttons, no other
   * opens, nothing is read, and a refusal closes the question, too. Otherwise the buttons stay, and the question closes
   * once its answer has arrived.
   */
  asksAlone: boolean;
  /** The card also names the town. */
  hasTown: boolean;
}

const VEHICLE: VisitKind = {
  kindOf: motorVisitKind,
  time: motorVisitTime,
  status: motorVisitStatus,
  actions: motorVisitActions,
  isMain: (_, place) => place === 0,
  label: MOTOR_VISIT_LABEL,
  yes: () => 'Confirm',
  Picker: SimpleMotorVisitPicker,
  asksAlone: true,
  hasTown: true,
};

const PROPERTY: VisitKind = {
  kindOf: propertyVisitKind,
  time: visitTime,
  status: ({ state }) => visitStatus(state),
  actions: visitActions,
  isMain: (move) => move === 'CONFIRMED',
  label: VISIT_ACTION_LABEL,
  yes: (label) => `Yes, ${label.toLowerCase()}`,
  Picker: MotorVisitPicker,
  asksAlone: false,
  hasTown: false,
};

export const visitKind = (vertical: AssetVertical): VisitKind => (vertical === 'PROPERTY' ? PROPERTY : VEHICLE);

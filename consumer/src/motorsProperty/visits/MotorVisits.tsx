import type { AssetVertical } from '../../records/assets/AssetListing';
import { LegacyVisits } from './LegacyVisits';
import { MotorVisitTasks } from './MotorVisitTasks';

interface MotorVisitsProps {
  vertical?: AssetVertical;
  /** The title of the listing whose visit was asked for. */
  visitTo?: string;
}

export const MotorVisits = ({ vertical = 'MOTORS', visitTo }: MotorVisitsProps) =>
  vertical === 'PROPERTY' ? <LegacyVisits visitTo={visitTo} /> : <MotorVisitTasks visitTo={visitTo} />;

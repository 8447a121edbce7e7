import type { AssetVertical } from '../../records/assets/AssetListing';
import { LegacyVisits } from './LegacyVisits';
import { MotorVisitTasks } from './MotorVisitTasks';

export const MotorVisits = ({ vertical = 'MOTORS' }: { vertical?: AssetVertical }) =>
  vertical === 'PROPERTY' ? <LegacyVisits /> : <MotorVisitTasks />;

import { Select } from '@marevo/ui';
import type { BusinessMarketKind, BusinessMarketOptions } from '../../records/business/marketplace';

interface TownSelectProps {
  towns: BusinessMarketOptions['cities'];
  /** Restaurants are looked for in one town only. */
  kind: BusinessMarketKind;
  /** Empty: all towns. */
  townId: string;
  onChange: (townId: string) => void;
}

/** Where a business looks for things. */
export const TownSelect = ({ towns, kind, townId, onChange }: TownSelectProps) => (
  <Select
    label="Town"
    icon="location"
    searchable
    placeholder="Choose a town"
    options={[
      ...(kind === 'EATS' ? [] : [{ value: '', label: 'All available towns' }]),
      ...towns.map(({ id, name }) => ({ value: id, label: name })),
    ]}
    value={townId}
    onValueChange={onChange}
  />
);

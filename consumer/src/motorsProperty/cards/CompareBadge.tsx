import { Badge } from '@marevo/ui';

/** Whether a listing is chosen for the comparison; undefined while nobody is choosing. */
export type CompareChoice = boolean | undefined;

export const compareText = (selected: CompareChoice): string | undefined =>
  selected === undefined ? undefined : selected ? 'Selected for comparison' : 'Tap to compare';

export const CompareBadge = ({ selected }: { selected: CompareChoice }) =>
  selected === undefined ? null : <Badge tone={selected ? 'success' : 'neutral'}>{compareText(selected)}</Badge>;

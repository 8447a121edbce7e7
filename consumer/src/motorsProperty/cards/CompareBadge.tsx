import { Badge } from '@marevo/ui';

/** What a tap does while listings are chosen to be compared; undefined: none are. */
export type CompareChoice = boolean | undefined;

export const compareText = (selected: CompareChoice): string | undefined =>
  selected === undefined ? undefined : selected ? 'Selected for comparison' : 'Tap to compare';

export const CompareBadge = ({ selected }: { selected: CompareChoice }) =>
  selected === undefined ? null : <Badge tone={selected ? 'success' : 'neutral'}>{compareText(selected)}</Badge>;

/*
 * Shows the same facts in a list that picks its own number of columns and in one fixed at two,
 * then the first two facts in a single column.
 */
import { Badge, formatUgx, KeyValueList } from '@marevo/ui';
import { Sample } from '../../frame/Sample';

/**
 * The facts mix text, an element, a wide entry and one without a value. The 0 for returns is a
 * real value, which a plain truthiness test would confuse with the missing second phone.
 */
const FACTS = [
  { label: 'Customer', value: 'Nakato Aisha' },
  { label: 'Phone', value: '+256 772 000 114' },
  { label: 'Returns', value: 0 },
  { label: 'Total', value: formatUgx(12_549_000) },
  { label: 'Second phone' },
  {
    label: 'Address',
    value: 'Plot 14, Kisota Road, behind the blue water tank, opposite Nakato Wholesale Traders Limited',
    wide: true,
  },
  { label: 'Status', value: <Badge tone="success">Verified</Badge> },
  { label: 'Reference', value: 'MRV-2026-0000-1184-AAAA-BBBB-CCCC-DDDD-EEEE' },
];

export function Page() {
  return (
    <>
      <Sample name="By the width of the window">
        <KeyValueList items={FACTS} />
      </Sample>
      <Sample name="Always two columns">
        <KeyValueList items={FACTS} columns={2} />
      </Sample>
      <Sample name="Always one column">
        <KeyValueList items={FACTS.slice(0, 2)} columns={1} />
      </Sample>
    </>
  );
}

import { KeyValueList } from '@marevo/ui';

const LONG_TEXT = 28;

/** What is known of a listing, two facts to a line; a long text has its own. */
export const FactList = ({ facts }: { facts: readonly (readonly [label: string, text: string])[] }) => (
  <KeyValueList
    columns={2}
    items={facts.map(([label, value]) => ({
      label,
      value,
      wide: value.length > LONG_TEXT || label.length > LONG_TEXT,
    }))}
  />
);

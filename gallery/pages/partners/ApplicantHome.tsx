/*
 * Lets the viewer choose a world and shows the partner apps in it. The choice is kept in state for
 * the page and in the address for a reload.
 */
import { Select } from '@marevo/ui';
import { useState } from 'react';
import { noteInAddress } from '../../frame/address';
import { PartnerApps } from '../../frame/PartnerApps';

const WORLDS = [
  'nobody yet',
  'invited by companies',
  'returned applications',
  'refused applications',
  'sixty pickup points',
  'approved partner',
  'a company that grows',
];

/** The world may stand in the address: `&situation=nobody yet`. */
export function Page() {
  // The address counts only at the first render; afterwards the state decides.
  const [situation, setSituation] = useState(
    new URLSearchParams(window.location.search).get('situation') ?? 'nobody yet',
  );
  return (
    <>
      <Select
        label="World"
        options={WORLDS.map((name) => ({ value: name, label: name }))}
        value={situation}
        onValueChange={(name) => {
          noteInAddress({ situation: name });
          setSituation(name);
        }}
      />
      <PartnerApps situation={situation} />
    </>
  );
}

/*
 * Shows a packing checklist that can be saved and a disabled one with a single row. Saving passes
 * the number of packages to the page, which puts it into the first sample's name.
 */
import { PackingChecklist } from '@marevo/merchants/parts';
import { type ComponentProps, useState } from 'react';
import { drawnPicture } from '../../frame/drawnPicture';
import { Sample } from '../../frame/Sample';

type Rows = ComponentProps<typeof PackingChecklist>['rows'];

const SOAP = { trade_unit: 'BOX', units_per_trade_unit: 24, remaining: 4, packQuantity: 4 } as const;

/**
 * Each row starts from SOAP and overrides what differs, so the spread must come first. The pads
 * row asks for 1200 instead of 4, and the rice row has no trade unit at all.
 */
const ROWS: Rows = [
  {
    ...SOAP,
    line_id: 'soap',
    product_name: 'Soap',
    photo_url: drawnPicture({ width: 300, height: 300, color: '#0F766E' }),
  },
  {
    ...SOAP,
    line_id: 'pads',
    product_name: 'Front brake pads with wear indicator and mounting set for heavy-duty use',
    photo_url: null,
    packQuantity: 1200,
  },
  { ...SOAP, line_id: 'rice', product_name: 'Rice', photo_url: null, trade_unit: null, units_per_trade_unit: null },
];

export function Page() {
  // Stays undefined until the first save.
  const [packages, setPackages] = useState<number>();
  return (
    <>
      <Sample name={packages ? `Saved with ${packages} packages` : 'To be packed'}>
        <PackingChecklist goods="to pack" rows={ROWS} disabled={false} onSave={setPackages} />
      </Sample>
      <Sample name="Not now">
        <PackingChecklist disabled goods="not now" rows={ROWS.slice(0, 1)} onSave={setPackages} />
      </Sample>
    </>
  );
}

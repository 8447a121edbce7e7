/*
 * Lays out price lines with and without a total and a note, and with texts and amounts long enough
 * to press against each other. Values are finished strings, so the page itself adds up nothing.
 */
import { PriceSummary, ThemedText } from '@marevo/ui';
import { Sample } from '../../frame/Sample';

/**
 * With free delivery, 48,500 less 4,000 gives the total of 44,500 typed in below. A change to an
 * amount here needs the same change there.
 */
const LINES = [
  { label: 'Items', hint: '3 products', value: 'UGX 48,500' },
  { label: 'Delivery', value: 'Free' },
  { label: 'Campaign', value: '−UGX 4,000', saving: true },
];

export function Page() {
  return (
    <>
      <Sample name="Lines, total and note">
        <PriceSummary
          lines={LINES}
          total={{ label: 'Total', value: 'UGX 44,500' }}
          note="Delivery is worked out again when the address changes."
        />
      </Sample>
      <Sample name="Only lines">
        <PriceSummary lines={LINES} />
      </Sample>
      <Sample name="Long texts and large amounts, own note">
        <PriceSummary
          lines={[
            {
              label: 'Delivery to Nakasero market pickup point beside the old taxi park',
              hint: 'Two parcels from different merchants, each with its own rider',
              value: 'UGX 12,500,000',
            },
            { label: 'Service fee', value: 'Worked out when you choose how to pay' },
          ]}
          total={{ label: 'Total to pay today', value: 'UGX 112,500,000' }}
          note={<ThemedText tone="accent">See how this was worked out</ThemedText>}
        />
      </Sample>
    </>
  );
}

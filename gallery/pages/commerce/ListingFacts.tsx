/*
 * Shows the facts of a listing in three situations: a refurbished phone with condition, repair
 * details, brand, specifications and measurements, then no facts at all, then prepared food with
 * just a description. The data is written in place and nothing changes it, so each sample depends
 * only on the `facts` it passes. The second sample leaves the property out altogether, so the
 * component also has to render when `facts` is undefined.
 */
import { ListingFactsPresentation } from '@marevo/ui';
import { Sample } from '../../frame/Sample';

export function Page() {
  return (
    <>
      <Sample name="Refurbished phone, everything stated">
        <ListingFactsPresentation
          facts={{
            description: 'Works on all networks in Uganda. Comes with a charger and a new screen protector.',
            condition: { label: 'Refurbished', definition: 'Used before, checked and repaired by the seller.' },
            refurbished: {
              provider: 'Kampala Phone Clinic',
              details: 'New battery, cleaned, all data removed',
              functional_condition: 'Everything works',
              cosmetic_condition: 'Light scratches on the back',
            },
            brand: 'Nile Mobile',
            specifications: [
              { label: 'Storage', value: '64 GB' },
              { label: 'Networks that the phone can use with both of its SIM cards', value: '2G, 3G, 4G' },
            ],
            measurements: [{ label: 'Height', value: '15.8 cm' }],
          }}
        />
      </Sample>
      <Sample name="Nothing stated">
        <ListingFactsPresentation />
      </Sample>
      <Sample name="Prepared food">
        <ListingFactsPresentation facts={{ prepared_food: true, description: 'Beef stew with matooke and greens.' }} />
      </Sample>
    </>
  );
}

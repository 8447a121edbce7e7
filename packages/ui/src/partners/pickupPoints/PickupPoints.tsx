import type { ReactNode } from 'react';
import { ChoiceChips } from '../../account/authScreen/ChoiceChips';
import type { FacilityCompanyView } from '../../account/onboarding/companyViews';
import type { FormValues } from '../../account/onboarding/partnerApplication';
import { Button } from '../../controls/buttons/Button';
import { InlineAlert } from '../../controls/cards/InlineAlert';
import { ThemedText } from '../../controls/text/ThemedText';
import { IntoView } from '../../layout/IntoView';
import { Stack } from '../../layout/Stack';
import { ContactLines } from '../fields/ContactLines';
import { type CompanyForm, callsFor } from '../fields/companyForm';
import { FacilityFields } from '../fields/FacilityFields';
import { keyOf, withEntryValue } from '../fields/formEntries';
import { GpsFields } from '../fields/GpsFields';
import { LocationFields } from '../fields/LocationFields';
import { type SetValue, textOf } from '../fields/useValues';
import { MAX_PUDO_FACILITIES } from './pudoFacilities';

/** The pickup point that a stage shows. */
export interface ShownPickupPoint {
  facility: FormValues;
  position: number;
  /** Goes up whenever another pickup point is shown. */
  turn: number;
  /** The server's record of the pickup point, once it was saved. */
  saved?: FacilityCompanyView['facilities'][number];
}

interface PickupPointsProps {
  form: CompanyForm;
  count: number;
  /** Chooses the pickup point that is shown. */
  picker: ReactNode;
  shown?: ShownPickupPoint;
  onAdd: () => void;
  /** Left out while the company needs all its pickup points. */
  onRemove?: () => void;
}

/** The stage on which pickup points are described. */
export const PickupPoints = ({ form, count, picker, shown, onAdd, onRemove }: PickupPointsProps) => (
  <Stack>
    <ThemedText variant="heading">Pickup points ({count})</ThemedText>
    {picker}
    {shown && (
      <IntoView on={shown.turn}>
        <PickupPoint key={shown.turn} form={form} shown={shown} onRemove={onRemove} />
      </IntoView>
    )}
    <Button variant="secondary" icon="plus" disabled={count >= MAX_PUDO_FACILITIES} onPress={onAdd}>
      Add another pickup point
    </Button>
  </Stack>
);

const CONTACT_MODES = [
  { value: 'SAME', label: 'Use partner contacts' },
  { value: 'DIFFERENT', label: 'Use different contacts' },
];

interface PickupPointProps {
  form: CompanyForm;
  shown: ShownPickupPoint;
  onRemove?: () => void;
}

function PickupPoint({ form, shown: { facility, position, saved }, onRemove }: PickupPointProps) {
  const { options, setValues } = form;
  const key = keyOf(facility);
  const set: SetValue = (name, value) =>
    setValues((now) => withEntryValue(now, { list: 'facilities', index: position, key }, [name, value]));
  const hold = { values: facility, set };
  return (
    <Stack>
      <FacilityFields {...hold} lockType plainPudo options={options} />
      <LocationFields {...hold} options={options} />
      {key ? (
        <GpsFields {...hold} plainPudo />
      ) : (
        <InlineAlert>Tap Save to add this pickup point, then choose its location on the map.</InlineAlert>
      )}
      <ChoiceChips
        label="Phone and email for this place"
        options={CONTACT_MODES}
        value={textOf(facility.contactMode) || 'SAME'}
        onChange={(mode) => set('contactMode', mode)}
        testID="facility-contact-mode"
      />
      {facility.contactMode === 'DIFFERENT' &&
        (key ? (
          <ContactLines
            {...hold}
            {...callsFor(form, key)}
            title="Pickup point"
            emailKey="facilityEmail"
            whatsappKey="facilityWhatsapp"
            contacts={saved?.contacts}
            testID="facility"
          />
        ) : (
          <InlineAlert>Tap Save before verifying this pickup point's email.</InlineAlert>
        ))}
      {onRemove && (
        <Button variant="secondary" onPress={onRemove}>
          Remove this pickup point
        </Button>
      )}
    </Stack>
  );
}

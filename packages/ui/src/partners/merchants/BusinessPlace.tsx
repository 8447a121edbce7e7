import { StyleSheet } from 'react-native';
import { ChoiceChips } from '../../account/authScreen/ChoiceChips';
import type { MerchantCompanyView } from '../../account/onboarding/companyViews';
import type { FormValues } from '../../account/onboarding/partnerApplication';
import { Button } from '../../controls/buttons/Button';
import { ThemedText } from '../../controls/text/ThemedText';
import { Row } from '../../layout/Row';
import { Stack } from '../../layout/Stack';
import { ContactLines } from '../fields/ContactLines';
import { type CompanyForm, callsFor } from '../fields/companyForm';
import { FormText } from '../fields/FormText';
import { keyOf, withEntryValue } from '../fields/formEntries';
import { GpsFields } from '../fields/GpsFields';
import { LocationFields } from '../fields/LocationFields';
import { PayoutFields } from '../fields/PayoutFields';
import { type SetValue, textOf } from '../fields/useValues';

interface BusinessPlaceProps {
  form: CompanyForm;
  place: FormValues;
  /** Its position in the company's list. */
  index: number;
  /** The server's record of the place, once it was saved. */
  saved?: MerchantCompanyView['merchants'][number];
  hasOwnPayout: boolean;
  /** Left out while the company needs all its places. */
  onRemove?: () => void;
}

const CONTACT_MODES = [
  { value: 'SAME', label: 'Same as partner contacts' },
  { value: 'DIFFERENT', label: 'Different' },
];

/** One business place of a merchant company. */
export function BusinessPlace({ form, place, index, saved, hasOwnPayout, onRemove }: BusinessPlaceProps) {
  const { options, setValues, removePayout } = form;
  const key = keyOf(place);
  const set: SetValue = (name, value) =>
    setValues((now) => withEntryValue(now, { list: 'merchants', index, key }, [name, value]));
  const hold = { values: place, set };
  const calls = key === undefined ? undefined : callsFor(form, key);
  const number = index + 1;
  const id = `co-merchant-${index}`;

  return (
    <Stack testID={id}>
      <Row justify="space-between">
        <ThemedText variant="subheading" style={styles.title}>
          Merchant {number}
          {place.tradeName ? ` - ${place.tradeName}` : ''}
        </ThemedText>
        {onRemove && (
          <Button
            size="sm"
            variant="secondary"
            accessibilityLabel={`Remove merchant ${number}`}
            onPress={onRemove}
            testID={`${id}-remove`}
          >
            Remove
          </Button>
        )}
      </Row>
      <FormText {...hold} name="tradeName" label="Location name" testID={`${id}-name`} />
      <LocationFields {...hold} options={options} testID={`${id}-loc`} />
      <FormText {...hold} name="address" label="How to find you (optional)" testID={`${id}-address`} />
      <GpsFields {...hold} testID={`${id}-gps`} />
      <ChoiceChips
        label="Location contact details"
        options={options.merchantContactModes?.length ? options.merchantContactModes : CONTACT_MODES}
        value={textOf(place.contactMode)}
        onChange={(mode) => set('contactMode', mode)}
        testID={`${id}-contact-mode`}
      />
      {place.contactMode === 'DIFFERENT' &&
        (calls ? (
          <ContactLines
            {...hold}
            {...calls}
            title="Merchant"
            emailKey="merchantEmail"
            whatsappKey="merchantWhatsapp"
            contacts={saved?.contacts}
            testID={id}
          />
        ) : (
          <ThemedText tone="muted">Save first, then verify this merchant's contacts.</ThemedText>
        ))}
      {hasOwnPayout &&
        (calls ? (
          <PayoutFields
            required
            accounts={saved?.payoutAccounts ?? []}
            onAdd={calls.addPayout}
            onRemove={removePayout}
            testID={`${id}-payout`}
          />
        ) : (
          <ThemedText tone="muted">Save first, then add this merchant's payout account.</ThemedText>
        ))}
    </Stack>
  );
}

const styles = StyleSheet.create({ title: { flex: 1 } });

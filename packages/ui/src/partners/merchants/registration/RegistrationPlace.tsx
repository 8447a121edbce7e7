import { StyleSheet, View } from 'react-native';
import { ChoiceChips } from '../../../account/authScreen/ChoiceChips';
import { Button } from '../../../controls/buttons/Button';
import { ThemedText } from '../../../controls/text/ThemedText';
import { Row } from '../../../layout/Row';
import { Stack } from '../../../layout/Stack';
import { ContactLines } from '../../fields/ContactLines';
import { callsFor } from '../../fields/companyForm';
import { FormText } from '../../fields/FormText';
import { GpsFields } from '../../fields/GpsFields';
import { locationsOf } from '../draftReaders';
import type { RegistrationLocation } from '../RegistrationDraft';
import { emailState } from './contactState';
import { withoutPlace } from './draftEdits';
import { PlaceArea } from './PlaceArea';
import { variantOf } from './registrationTitle';
import { StepProblemAlert, StepProblemField } from './StepProblemAlert';
import type { StepProps } from './useRegistration';

interface RegistrationPlaceProps extends StepProps {
  place: RegistrationLocation;
  /** Its position in the draft. */
  index: number;
}

const NO_NAME = 'enter a location name.';

/** One place of the business. */
export function RegistrationPlace({ registration, options, place, index }: RegistrationPlaceProps) {
  const { draft, edit, setPlace, problem } = registration;
  const variant = variantOf(draft);
  const isOnly = locationsOf(draft).length === 1;
  const prefix = `Location ${index + 1}:`;
  const isAboutName = (text: string) => text === `${prefix} ${NO_NAME}`;
  const id = `co-merchant-${index}`;
  const hold = { values: place, set: setPlace(place) };
  const pin = (what: string) => <GpsFields {...hold} what={what} testID={`${id}-gps`} />;

  return (
    <Stack testID={id}>
      <Row justify="space-between">
        <ThemedText variant="heading" style={styles.title}>
          {isOnly ? 'Business place' : `Location ${index + 1}`}
        </ThemedText>
        {!isOnly && (
          <Button
            size="sm"
            variant="secondary"
            accessibilityLabel={`Remove location ${index + 1}`}
            onPress={() => edit((now) => withoutPlace(now, place.key))}
            testID={`${id}-remove`}
          >
            Remove
          </Button>
        )}
      </Row>
      {variant === 'shop' && draft.retailReuseName && <ThemedText variant="subheading">{place.tradeName}</ThemedText>}
      {(variant === 'general' || (variant === 'shop' && !draft.retailReuseName)) && (
        <View>
          <StepProblemField problem={problem} isHere={isAboutName} />
          <FormText
            {...hold}
            name="tradeName"
            label={isOnly ? 'Name this place' : 'Location name'}
            error={problem && isAboutName(problem.text) ? problem.text : undefined}
            testID={`${id}-name`}
          />
        </View>
      )}
      {variant === 'restaurant' && pin('restaurant')}
      <PlaceArea registration={registration} options={options} place={place} testID={`${id}-loc`} />
      <FormText {...hold} name="address" label="How to find you (optional)" testID={`${id}-address`} />
      {variant !== 'restaurant' && pin(variant === 'farm' ? 'farm' : 'business location')}
      <PlaceContacts registration={registration} place={place} testID={id} />
      <StepProblemAlert problem={problem} isHere={(text) => text.startsWith(prefix) && !text.endsWith(NO_NAME)} />
    </Stack>
  );
}

interface PlaceContactsProps extends Pick<RegistrationPlaceProps, 'registration' | 'place'> {
  testID: string;
}

/**
 * Lets a place have contacts of its own, or those of the business. Not for a restaurant or a farm, which are their only
 * place.
 */
function PlaceContacts({ registration, place, testID }: PlaceContactsProps) {
  const { application, draft, setPlace, form } = registration;
  const { key = '', contactMode } = place;
  const variant = variantOf(draft);
  if (variant === 'restaurant' || variant === 'farm') return null;
  const isDifferent = contactMode === 'DIFFERENT';
  const saved = application.company?.merchants.find((one) => one.key === key)?.contacts;
  // If the business has contacts of its own, an e-mail address that it has proved needs no second proof here.
  const ofBusiness = draft.contactMode === 'DIFFERENT' ? application.contacts : undefined;
  const set = setPlace(place);
  return (
    <>
      {(variant === 'general' || isDifferent) && (
        <ChoiceChips
          label="Location contact details"
          options={[
            { value: 'SAME', label: 'Use business contacts' },
            { value: 'DIFFERENT', label: 'Different' },
          ]}
          value={contactMode}
          onChange={(mode) => set('contactMode', mode)}
          testID={`${testID}-contact-mode`}
        />
      )}
      {variant === 'shop' && contactMode === 'SAME' && (
        <ThemedText tone="muted">Your business phone and email will be used for this shop.</ThemedText>
      )}
      {isDifferent && (
        <ContactLines
          {...callsFor(form.fieldCalls, key)}
          title="Location"
          values={place}
          set={set}
          emailKey="merchantEmail"
          whatsappKey="merchantWhatsapp"
          contacts={{
            email: emailState(place.merchantEmail, application, [saved, ofBusiness]),
            whatsapp: saved?.whatsapp,
          }}
          testID={testID}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({ title: { flex: 1 } });

import { View } from 'react-native';
import { Button } from '../../../controls/buttons/Button';
import { ThemedText } from '../../../controls/text/ThemedText';
import { FormText } from '../../fields/FormText';
import { type OwnershipField, PartnerOwnershipFields } from '../../fields/PartnerOwnershipFields';
import { string } from '../draftReaders';
import { variantOf } from './registrationTitle';
import { StepProblemAlert, StepProblemField } from './StepProblemAlert';
import type { StepProps } from './useRegistration';

const NO_LEGAL_NAME = 'Enter your legal name.';

/** The field that each problem of the step is about. */
const FIELD_OF = new Map<string, OwnershipField>([
  [NO_LEGAL_NAME, 'legalName'],
  ['Enter your operating name.', 'tradingName'],
  ['Enter the trading name.', 'tradingName'],
  ['Enter the registered business name.', 'registeredName'],
  ['Choose whether the trading name is the same.', 'tradingSameAsRegistered'],
  ['Choose the business type.', 'businessType'],
  ['Describe the business type.', 'businessTypeOther'],
]);

/** Who owns the business, and what it is called. */
export function OwnerFields({ registration, options }: StepProps) {
  const { draft, set, problem } = registration;
  const hold = { values: draft, set };
  const variant = variantOf(draft);
  if (variant === 'restaurant') {
    return (
      <>
        <FormText {...hold} name="tradingName" label="Restaurant name" testID="co-trading" />
        {draft.ownershipType === 'INDIVIDUAL' && <LegalName registration={registration} before="Owner: " />}
        {draft.ownershipType === 'BUSINESS' && (
          <FormText {...hold} name="registeredName" label="Registered company name" testID="co-registered" />
        )}
        <StepProblemAlert problem={problem} />
      </>
    );
  }
  if (variant === 'farm') {
    return (
      <>
        <ThemedText tone="muted">You do not need a shop name or a registered company.</ThemedText>
        <LegalName registration={registration} />
        <StepProblemAlert problem={problem} />
      </>
    );
  }
  const field = problem && FIELD_OF.get(problem.text);
  return (
    <>
      <View>
        <StepProblemField problem={problem} isHere={(text) => FIELD_OF.has(text)} />
        <PartnerOwnershipFields
          {...hold}
          options={options}
          prefix="co"
          fieldError={(name) => (name === field ? problem?.text : undefined)}
        />
      </View>
      <StepProblemAlert problem={problem} isHere={(text) => text === 'Choose Individual or Business.'} />
    </>
  );
}

interface LegalNameProps extends Pick<StepProps, 'registration'> {
  before?: string;
}

/** The owner's legal name. Most accounts have it already, so its field opens only on request. */
function LegalName({ registration, before = '' }: LegalNameProps) {
  const { draft, set, problem, isNameOpen, openName } = registration;
  if (!isNameOpen && problem?.text !== NO_LEGAL_NAME) {
    return (
      <Button size="sm" variant="secondary" onPress={openName}>
        {`${before}${string(draft.legalName)} · Change`}
      </Button>
    );
  }
  const type = (name: string, value: unknown) => {
    openName();
    set(name, value);
  };
  return <FormText values={draft} set={type} name="legalName" label="Your name" testID="co-legal-name" />;
}

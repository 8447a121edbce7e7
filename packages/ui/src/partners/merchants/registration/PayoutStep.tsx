import { ChoiceChips } from '../../../account/authScreen/ChoiceChips';
import { InlineAlert } from '../../../controls/cards/InlineAlert';
import { ThemedText } from '../../../controls/text/ThemedText';
import { Stack } from '../../../layout/Stack';
import { callsFor } from '../../fields/companyForm';
import { PayoutFields } from '../../fields/PayoutFields';
import { locationsOf } from '../draftReaders';
import { StepProblemAlert } from './StepProblemAlert';
import type { StepProps } from './useRegistration';

/** How the business is paid. */
export function PayoutStep({ registration, options }: StepProps) {
  const { application, draft, form, problem, chooseArrangement } = registration;
  const { fieldCalls } = form;
  const methods = options.merchantPayoutMethods ?? [];
  const places = locationsOf(draft);
  const arrangement = draft.payoutArrangement;
  const fields = { required: true, methods, onRemove: fieldCalls.removePayout };
  return (
    <>
      <StepProblemAlert problem={problem} />
      {methods.length === 0 && (
        <InlineAlert tone="alert">No payout method is currently available. Try again later.</InlineAlert>
      )}
      {(places.length > 1 || arrangement === 'PER_MERCHANT') && (
        <ChoiceChips
          label="Payout arrangement"
          options={[
            { value: 'SHARED', label: 'Use the business payout account' },
            { value: 'PER_MERCHANT', label: 'Use a location payout account' },
          ]}
          value={arrangement}
          onChange={(chosen) => void chooseArrangement(chosen)}
          testID="co-payout-arrangement"
        />
      )}
      {arrangement === 'SHARED' && (
        <PayoutFields
          {...fields}
          accounts={application.company?.sharedPayoutAccounts ?? []}
          onAdd={(account) => fieldCalls.addPayout(account)}
          testID="co-payout-shared"
        />
      )}
      {arrangement === 'PER_MERCHANT' &&
        places.map(({ key = '', tradeName }, index) => (
          <Stack key={key} gap={2}>
            <ThemedText variant="label">{tradeName || `Location ${index + 1}`}</ThemedText>
            <PayoutFields
              {...fields}
              accounts={application.company?.merchants.find((one) => one.key === key)?.payoutAccounts ?? []}
              onAdd={callsFor(fieldCalls, key).addPayout}
              testID={`co-merchant-${index}-payout`}
            />
          </Stack>
        ))}
    </>
  );
}

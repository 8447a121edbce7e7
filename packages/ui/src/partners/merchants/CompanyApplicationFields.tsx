import { useState } from 'react';
import { ChoiceChips } from '../../account/authScreen/ChoiceChips';
import type { MerchantCompanyView } from '../../account/onboarding/companyViews';
import { InlineAlert } from '../../controls/cards/InlineAlert';
import { ThemedText } from '../../controls/text/ThemedText';
import { Stack } from '../../layout/Stack';
import { CompanyOwner } from '../fields/CompanyOwner';
import type { CompanyForm } from '../fields/companyForm';
import { entriesOf, withoutEntry } from '../fields/formEntries';
import { PayoutFields } from '../fields/PayoutFields';
import { textOf } from '../fields/useValues';
import { BusinessPlace } from './BusinessPlace';
import { CategoryFields } from './CategoryFields';

interface CompanyApplicationFieldsProps extends CompanyForm {
  company?: MerchantCompanyView | null;
}

/** Who owns a merchant company, how it is reached and paid, and its business places. */
export function CompanyApplicationFields({ company, ...form }: CompanyApplicationFieldsProps) {
  const { options, values, set, setValues, addPayout, removePayout } = form;
  /**
   * Goes up when a place is removed. Each place is then made afresh, or it would show what belonged to the one before
   * it.
   */
  const [removals, setRemovals] = useState(0);
  const places = entriesOf(values, 'merchants');
  const isAddition = Boolean(company?.addMerchantsToCompanyId);
  const arrangement = textOf(isAddition ? company?.payoutArrangement : values.payoutArrangement);

  return (
    <Stack testID="company-form">
      {isAddition ? (
        <InlineAlert>Additional business locations are no longer supported.</InlineAlert>
      ) : (
        <>
          <CompanyOwner form={form} prefix="co">
            <CategoryFields
              options={options}
              values={values}
              set={set}
              mainLabel="Main category (optional)"
              testID="co-category"
            />
          </CompanyOwner>
          <ChoiceChips
            label="Payout details"
            options={options.payoutArrangements ?? []}
            value={arrangement}
            onChange={(chosen) => set('payoutArrangement', chosen)}
            testID="co-payout-arrangement"
          />
        </>
      )}
      {arrangement === 'SHARED' && (
        <PayoutFields
          required
          accounts={company?.sharedPayoutAccounts ?? []}
          onAdd={addPayout}
          onRemove={removePayout}
          testID="co-payout-shared"
        />
      )}
      <Stack testID="co-merchants">
        <ThemedText variant="heading">Business place</ThemedText>
        {places.map((place, index) => (
          <BusinessPlace
            // biome-ignore lint/suspicious/noArrayIndexKey: a place gets its key while its owner types
            key={`${removals}-${index}`}
            form={form}
            place={place}
            index={index}
            saved={company?.merchants.find(({ key }) => key === place.key)}
            hasOwnPayout={arrangement === 'PER_MERCHANT'}
            onRemove={
              places.length > (company?.minMerchants ?? 1)
                ? () => {
                    setValues((now) => withoutEntry(now, 'merchants', place));
                    setRemovals(removals + 1);
                  }
                : undefined
            }
          />
        ))}
      </Stack>
      {company && (
        <InlineAlert testID="co-review">
          {company.firstProblem
            ? `Before you submit: ${company.firstProblem}`
            : `Ready to submit: ${places.length} merchant(s). Operations will review your application.`}
        </InlineAlert>
      )}
    </Stack>
  );
}

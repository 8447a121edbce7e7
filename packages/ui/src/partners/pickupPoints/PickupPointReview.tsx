import type { FacilityCompanyView } from '../../account/onboarding/companyViews';
import type { FormValues } from '../../account/onboarding/partnerApplication';
import { InlineAlert } from '../../controls/cards/InlineAlert';
import { ThemedText } from '../../controls/text/ThemedText';
import { countOf } from '../../format/countOf';
import { Stack } from '../../layout/Stack';
import { textOf } from '../fields/useValues';
import { pudoFacilities } from './pudoFacilities';

interface PickupPointReviewProps {
  values: FormValues;
  view?: FacilityCompanyView | null;
  isAddition: boolean;
}

const ARRANGEMENTS = new Map([
  ['SHARED', 'One shared payment account'],
  ['PER_FACILITY', 'Separate payment accounts'],
]);

/** All that is about to be sent, in a few lines. */
export function PickupPointReview({ values, view, isAddition }: PickupPointReviewProps) {
  const facilities = pudoFacilities(values);
  const name = textOf(values.tradingName || values.registeredName || values.legalName);
  const arrangement = textOf(isAddition ? view?.payoutArrangement : values.payoutArrangement);
  return (
    <Stack gap={3}>
      {!isAddition && name !== '' && <ThemedText variant="label">{name}</ThemedText>}
      <ThemedText variant="heading">{countOf(facilities.length, 'pickup point')}</ThemedText>
      <Stack gap={1}>
        {facilities.map((facility, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: lines of text without a state
          <ThemedText key={index}>
            {index + 1}. {textOf(facility.facilityName) || 'Name needed'}
          </ThemedText>
        ))}
      </Stack>
      <ThemedText>{ARRANGEMENTS.get(arrangement) ?? 'Payment choice needed'}</ThemedText>
      {view?.firstProblem && <InlineAlert>Still needed at last save: {view.firstProblem}</InlineAlert>}
    </Stack>
  );
}

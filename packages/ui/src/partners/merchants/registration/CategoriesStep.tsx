import { useState } from 'react';
import { InlineAlert } from '../../../controls/cards/InlineAlert';
import { TextInput } from '../../../controls/inputs/TextInput';
import { ThemedText } from '../../../controls/text/ThemedText';
import { categoryActivitiesOf } from '../draftReaders';
import { HEALTH_REGISTRATION_ROOT, hasHealthRegistration } from '../healthBusinessTypes';
import { ActivityCategories } from './ActivityCategories';
import { chosenFor } from './draftEdits';
import { HealthBusinessCard } from './HealthBusinessCard';
import { variantOf } from './registrationTitle';
import { StepProblemAlert } from './StepProblemAlert';
import type { StepProps } from './useRegistration';

/** What the business sells. */
export function CategoriesStep({ registration, options }: StepProps) {
  const { draft, problem } = registration;
  const [search, setSearch] = useState('');
  const catalogue = options.merchantRegistrationCatalogue;
  const isAskedBefore = chosenFor(draft, 'WHOLESALE').roots.includes(HEALTH_REGISTRATION_ROOT);
  return (
    <>
      {variantOf(draft) === 'general' && <ThemedText variant="subheading">What do you sell?</ThemedText>}
      <ThemedText tone="muted">Tap the pictures that match your business. Choose more than one if needed.</ThemedText>
      <TextInput
        label="Find what you sell (optional)"
        value={search}
        onChangeText={setSearch}
        autoCorrect={false}
        testID="merchant-category-search"
      />
      <StepProblemAlert problem={problem} />
      {catalogue ? (
        categoryActivitiesOf(draft).map((activity) => (
          <ActivityCategories
            key={activity}
            registration={registration}
            catalogue={catalogue}
            activity={activity}
            search={search.trim().toLowerCase()}
          />
        ))
      ) : (
        <InlineAlert tone="alert">The category catalogue could not be loaded.</InlineAlert>
      )}
      {hasHealthRegistration(draft.activityCategoryIds) && !isAskedBefore && (
        <HealthBusinessCard registration={registration} />
      )}
    </>
  );
}

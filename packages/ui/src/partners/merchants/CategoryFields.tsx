import type { ApplicationFormOptions } from '../../account/onboarding/applicationFormOptions';
import { Select } from '../../controls/inputs/Select';
import { ThemedText } from '../../controls/text/ThemedText';
import { Stack } from '../../layout/Stack';
import { toggled } from '../fields/toggled';
import { type FormHold, textOf } from '../fields/useValues';
import { BusinessCategoryGrid } from './BusinessCategoryGrid';
import { SelectedCategorySummary } from './SelectedCategorySummary';

interface CategoryFieldsProps extends FormHold {
  options: Pick<ApplicationFormOptions, 'businessCategories' | 'categories'>;
  note?: string;
  /** While the server has no business categories, one main category is chosen by name. */
  mainLabel: string;
  testID: string;
}

/** What a merchant sells. */
export function CategoryFields({ options, values, set, note, mainLabel, testID }: CategoryFieldsProps) {
  const { businessCategories, categories } = options;
  if (!businessCategories?.length) {
    return (
      <Select
        label={mainLabel}
        options={(categories ?? []).map(({ id, name }) => ({ value: id, label: name }))}
        value={textOf(values.categoryId)}
        onValueChange={(id) => set('categoryId', id)}
        testID={testID}
      />
    );
  }
  const chosen: string[] = Array.isArray(values.businessCategoryIds) ? values.businessCategoryIds : [];
  const toggle = (id: string) => set('businessCategoryIds', toggled(chosen, id));
  return (
    <Stack>
      <ThemedText variant="heading">What does your business sell or provide?</ThemedText>
      {note && <ThemedText tone="muted">{note}</ThemedText>}
      <BusinessCategoryGrid
        categories={businessCategories}
        selected={chosen}
        onToggle={toggle}
        testID={`${testID}-grid`}
      />
      <SelectedCategorySummary categories={businessCategories} selected={chosen} onRemove={toggle} />
    </Stack>
  );
}

import { StyleSheet, View } from 'react-native';
import type { BusinessCategoryNode } from '../../account/onboarding/applicationFormOptions';
import { CategoryPicture } from '../../catalogue/CategoryPicture';
import { Button } from '../../controls/buttons/Button';
import { Icon } from '../../controls/icons/Icon';
import { ThemedText } from '../../controls/text/ThemedText';
import { countOf } from '../../format/countOf';
import { Row } from '../../layout/Row';
import { Stack } from '../../layout/Stack';

interface SelectedCategorySummaryProps {
  categories: readonly BusinessCategoryNode[];
  selected: readonly string[];
  onRemove: (id: string) => void;
  testID?: string;
}

/** What was chosen, and what each category asks of the merchant. */
export function SelectedCategorySummary({
  categories,
  selected,
  onRemove,
  testID = 'business-categories-selected',
}: SelectedCategorySummaryProps) {
  const chosen = categories.filter(({ id }) => selected.includes(id));
  if (chosen.length === 0) return <ThemedText tone="muted">No category chosen yet. Choose at least one.</ThemedText>;
  return (
    <Stack gap={3} testID={testID}>
      <ThemedText variant="label">You chose {countOf(chosen.length, 'category', 'categories')}:</ThemedText>
      {chosen.map((category) => (
        <Row key={category.id}>
          <CategoryPicture node={category} fallback={<Icon name="store" size={24} />} style={styles.picture} />
          <View style={styles.words}>
            <ThemedText>{category.name}</ThemedText>
            {category.requirement && (
              <ThemedText variant="bodySmall" tone="muted">
                {category.requirement}
              </ThemedText>
            )}
          </View>
          <Button
            size="sm"
            variant="secondary"
            accessibilityLabel={`Remove ${category.name}`}
            onPress={() => onRemove(category.id)}
            testID={`${testID}-remove-${category.id}`}
          >
            Remove
          </Button>
        </Row>
      ))}
    </Stack>
  );
}

const styles = StyleSheet.create({
  picture: { width: 48, height: 48, borderRadius: 6 },
  words: { flex: 1 },
});

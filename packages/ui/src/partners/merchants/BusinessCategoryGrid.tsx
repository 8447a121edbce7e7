import { StyleSheet, View } from 'react-native';
import { accountKitConfig } from '../../account/accountKitConfig';
import type { BusinessCategoryNode } from '../../account/onboarding/applicationFormOptions';
import { CategoryPicture } from '../../catalogue/CategoryPicture';
import { Button } from '../../controls/buttons/Button';
import { Badge } from '../../controls/cards/Badge';
import { Icon } from '../../controls/icons/Icon';
import { ThemedText } from '../../controls/text/ThemedText';
import { Row } from '../../layout/Row';
import { useTheme } from '../../theme/ThemeProvider';
import { TOKENS } from '../../theme/tokens';

interface BusinessCategoryGridProps {
  categories: readonly BusinessCategoryNode[];
  selected: readonly string[];
  onToggle: (id: string) => void;
  /** A short text on how far a category is, in place of its badge. */
  statusOf?: (id: string) => string | null | undefined;
  testID?: string;
}

/** The marketplaces with checks of their own. */
const BADGES = new Map([
  ['RESTAURANT', 'Food service'],
  ['MOTORS', 'Separate approval'],
  ['PROPERTY', 'Separate approval'],
]);

/** The categories in which a merchant may sell, as tiles with a picture. */
export function BusinessCategoryGrid({
  categories,
  selected,
  onToggle,
  statusOf,
  testID = 'business-categories',
}: BusinessCategoryGridProps) {
  const { onPrimaryAction, text } = useTheme();
  const baseUrl = pictureAddress();
  return (
    <View style={styles.grid} testID={testID}>
      {categories.map((category) => {
        const { id, name, vertical } = category;
        const isChosen = selected.includes(id);
        const color = isChosen ? onPrimaryAction : text;
        const status = statusOf?.(id);
        const badge = status || BADGES.get(vertical);
        return (
          <Button
            key={id}
            variant={isChosen ? 'primary' : 'secondary'}
            accessibilityLabel={[name, isChosen && 'selected', status].filter(Boolean).join(', ')}
            onPress={() => onToggle(id)}
            style={styles.tile}
            testID={`${testID}-${id}`}
          >
            <View style={styles.content}>
              <CategoryPicture
                node={category}
                baseUrl={baseUrl}
                fallback={<Icon name="store" size={32} color={color} />}
                style={styles.picture}
              />
              <ThemedText variant="bodySmall" style={[styles.name, { color }]}>
                {isChosen ? `✓ ${name}` : name}
              </ThemedText>
              {badge && (
                <Row>
                  <Badge>{badge}</Badge>
                </Row>
              )}
            </View>
          </Button>
        );
      })}
    </View>
  );
}

/** Where the pictures are. An app that shows the categories without an account kit has none. */
function pictureAddress(): string | undefined {
  try {
    return accountKitConfig().imageBaseUrl?.() || undefined;
  } catch {
    return undefined;
  }
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: TOKENS.space[3] },
  tile: { flexBasis: 150, flexGrow: 1, minWidth: 140, maxWidth: 220, alignSelf: 'stretch' },
  content: { flex: 1, alignItems: 'center', gap: TOKENS.space[2] },
  picture: { width: 72, height: 72, borderRadius: 8 },
  name: { fontWeight: '700', textAlign: 'center' },
});

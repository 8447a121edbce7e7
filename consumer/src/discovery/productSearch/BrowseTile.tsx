/*
 * Draws a category as a card with its photo above a centred label of at most two lines; it handles
 * no press itself.
 */
import { Card, ThemedText, TOKENS } from '@marevo/ui';
import { CataloguePhoto } from '@marevo/ui/catalogue';
import { StyleSheet } from 'react-native';

interface BrowseTileProps {
  label: string;
  image?: string | null;
  categoryId?: string;
}

/** A category as a card. */
export const BrowseTile = ({ label, image, categoryId = '' }: BrowseTileProps) => (
  <Card padding="sm" style={styles.card}>
    <CataloguePhoto node={{ id: categoryId, image_url: image }} style={styles.photo} />
    <ThemedText variant="label" numberOfLines={2} style={styles.label}>
      {label}
    </ThemedText>
  </Card>
);

/**
 * `aspectRatio: 1` keeps the photo square at whatever width the card gets: 150 wide makes 150
 * high.
 */
const styles = StyleSheet.create({
  card: { gap: 8 },
  photo: { width: '100%', aspectRatio: 1, borderRadius: TOKENS.radius.md },
  label: { textAlign: 'center' },
});

/*
 * Shows one line of the farm cart with its photo, facts, quantity and price. The facts come from
 * the server's review once the line is checked, and from the saved line until then. The card keeps
 * no state: each change goes up through a callback and comes back as new props. The editing flag
 * swaps the stepper for a field to type in.
 */
import {
  Button,
  Card,
  countOf,
  DiscoveryPhoto,
  MediaPlaceholder,
  QuantityStepper,
  Row,
  Stack,
  ThemedText,
} from '@marevo/ui';
import { StyleSheet, View } from 'react-native';
import { getApiBaseUrl } from '../../api/baseUrl';
import { farmPackLabel } from '../../catalogue/farm/farmPack';
import { FarmLinePrice } from './FarmLinePrice';
import { FarmQuantityEditor } from './FarmQuantityEditor';
import type { FarmReviewLine } from './farmCartReview';
import { FARM_CART_MAX_QUANTITY, type FarmCartLine } from './farmCartState';

interface FarmCartLineCardProps {
  line: FarmCartLine;
  /** What the server has just said about this line. */
  review?: FarmReviewLine;
  /** The cart is being checked, or a quantity is being typed in some line. */
  locked: boolean;
  /** The quantity of this line is being typed. */
  editing: boolean;
  /**
   * Gets the difference, not the new quantity: going from 3 to 4 passes 1, going from 3 to 2
   * passes -1.
   */
  onStep: (step: number) => void;
  /**
   * Only asks for the editor; it appears when the parent sets editing.
   */
  onEdit: () => void;
  /** A typed quantity; 0 removes the line. */
  onQuantity: (quantity: number) => void;
  /**
   * Closes the editor and leaves the quantity as it was.
   */
  onCancel: () => void;
}

/**
 * The four callbacks are gathered in on, which keeps them apart from the data of the line.
 */
export function FarmCartLineCard({ line, review, locked, editing, ...on }: FarmCartLineCardProps) {
  const { quantity, listingId } = line.request;
  // A review in any other state supplies no facts here, but still goes to FarmLinePrice, which
  // gets it whole.
  const checked = review?.state === 'CHECKED' ? review : undefined;
  // Name and merchant fall back to the saved ones if the review has none, so neither is lost by a
  // check.
  const name = checked?.name ?? line.name;
  const merchant = checked?.merchant_name ?? line.merchant;
  // Here a checked review decides even when it has no town. If the cart saved "Gulu" and the
  // review has null, the card shows the merchant alone, not the outdated town.
  const town = checked ? checked.merchant_city : line.merchantCity;
  // The pack follows the same rule. With a quantity of 3 and a label of "50 kg" the card reads "3
  // × 50 kg"; without a label it counts selling units and says that the size isn't stated.
  const pack = farmPackLabel(checked ? checked.pack : line.pack);
  // While locked, the stepper and both buttons are disabled, so no change can start during a check
  // or while another line is being edited. Remove has no callback of its own: it sends a quantity
  // of 0 through onQuantity.
  return (
    <Card testID={`farm-cart-line-${listingId}`}>
      <Stack gap={3}>
        <Row align="flex-start">
          <View style={styles.photo}>
            <DiscoveryPhoto
              uri={line.photo ?? undefined}
              baseUrl={getApiBaseUrl()}
              resizeMode="contain"
              accessible
              accessibilityRole="image"
              accessibilityLabel={line.name}
              style={styles.photo}
              fallback={<MediaPlaceholder label="No photo" height={PHOTO_SIZE} />}
            />
          </View>
          <Stack gap={1} style={styles.facts}>
            <ThemedText variant="subheading">{name}</ThemedText>
            <ThemedText variant="bodySmall" tone="muted">
              {town ? `${merchant} · ${town}` : merchant}
            </ThemedText>
            <ThemedText variant="bodySmall">
              {pack ? `${quantity} × ${pack}` : `${countOf(quantity, 'selling unit')} · Pack size not stated`}
            </ThemedText>
          </Stack>
        </Row>
        {editing ? (
          <FarmQuantityEditor quantity={quantity} onQuantity={on.onQuantity} onCancel={on.onCancel} />
        ) : (
          <Row wrap gap={2}>
            <QuantityStepper
              value={quantity}
              max={FARM_CART_MAX_QUANTITY}
              itemLabel={line.name}
              disabled={locked}
              onChange={(next) => on.onStep(next - quantity)}
            />
            <Button size="sm" variant="secondary" about={line.name} disabled={locked} onPress={on.onEdit}>
              Enter quantity
            </Button>
          </Row>
        )}
        {/* Below the stepper, which must not move under the finger when a change takes the price away. */}
        <Row justify="space-between" align="flex-end">
          <View style={styles.facts}>
            <FarmLinePrice line={line} review={review} />
          </View>
          <Button
            size="sm"
            variant="secondary"
            accessibilityLabel={`Remove ${line.name}`}
            disabled={locked}
            onPress={() => on.onQuantity(0)}
          >
            Remove
          </Button>
        </Row>
      </Stack>
    </Card>
  );
}

/**
 * Shared by the photo and its placeholder, so a line without a photo keeps the same height. The
 * component above may use it, since it runs only after the module has loaded.
 */
const PHOTO_SIZE = 100;

const styles = StyleSheet.create({
  photo: { width: PHOTO_SIZE, height: PHOTO_SIZE },
  facts: { flex: 1 },
});

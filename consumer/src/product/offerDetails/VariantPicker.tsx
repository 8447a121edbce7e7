import { failureOf, formatUgx, InlineAlert, LoadError, Row, Stack, ThemedText } from '@marevo/ui';
import { useNavigation } from '@react-navigation/native';
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { View } from 'react-native';
import type { ConsumerNavigation } from '../../navigation/ConsumerScreen';
import type { ListingVariant } from '../../records/goods/listings';
import { choiceFor } from './choiceFor';
import { knownVariants, listingVariantsQuery } from './listingVariants';
import { VariantChip } from './VariantChip';

interface VariantPickerProps {
  merchantProductId: string;
  /** The variant that was tapped, while the page still shows the one before. */
  chosenId?: string;
  /** How many the customer wants, also of the next variant. */
  quantity?: number;
  /** The other options that the last tap has changed, as they were before. */
  lost?: string;
  /** A tap must not change any other option. */
  exactOnly?: boolean;
  busy?: boolean;
}

/** The colours, sizes and the like of an offer. Each turns the page to its own product, at the same shop. */
export function VariantPicker({
  merchantProductId,
  chosenId,
  quantity,
  lost,
  exactOnly = false,
  busy = false,
}: VariantPickerProps) {
  const navigation = useNavigation<ConsumerNavigation>();
  const queries = useQueryClient();
  const read = useQuery({
    ...listingVariantsQuery(merchantProductId),
    placeholderData: () => knownVariants(queries, merchantProductId),
  });
  const { data } = read;
  // Says so: without the sizes, the customer would take the size on the page for the only one.
  if (read.isError && data === undefined) {
    return <LoadError compact {...failureOf(read)} title="Could not load sizes and colours." />;
  }
  if (!data) return null;
  const { dimensions, variants } = data;
  const current = variants.find(({ merchant_product_id }) => merchant_product_id === chosenId) ?? data.current;
  const open = (
    key: string,
    { product_id: productId, merchant_product_id: merchantProductId, options }: ListingVariant,
  ) => {
    const others = dimensions.filter((one) => one.key !== key && options[one.key] !== current.options[one.key]);
    const lost = others.flatMap((one) => current.options[one.key] ?? []).join(', ') || undefined;
    navigation.replaceParams({ productId, merchantProductId, quantity, lost });
  };
  return (
    <Stack gap={3}>
      {dimensions.map(({ key, label, values }) => (
        <Stack key={key} gap={2}>
          <ThemedText variant="label">{`${label}: ${current.options[key] ?? ''}`}</ThemedText>
          <View accessibilityRole="radiogroup" accessibilityLabel={label}>
            <Row gap={2} wrap align="stretch">
              {values?.map((value) => {
                const { variant, note } = choiceFor(variants, current, key, value, exactOnly);
                return (
                  <VariantChip
                    key={value}
                    dimension={label}
                    value={value}
                    selected={value === current.options[key]}
                    missing={variant ? undefined : note}
                    busy={busy}
                    onPress={() => variant && open(key, variant)}
                  />
                );
              })}
            </Row>
          </View>
        </Stack>
      ))}
      {lost && <InlineAlert tone="warning">{`Not available in ${lost}. Check what is chosen now.`}</InlineAlert>}
      <ThemedText variant="caption" tone="muted">
        {variantLine(current)}
      </ThemedText>
    </Stack>
  );
}

const variantLine = ({ label, price, availability_label, sku }: ListingVariant) =>
  `${[label, formatUgx(price), availability_label, sku && `SKU ${sku}`].filter(Boolean).join(' · ')}. Price and availability can differ between options.`;

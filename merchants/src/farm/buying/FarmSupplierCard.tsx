/*
 * Draws one supplier with its photo, city and number of farm goods offers. The button hands the
 * whole supplier to the caller.
 */
import { Button, Card, countOf, Row, Stack, ThemedText } from '@marevo/ui';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { SupplierPhoto } from '../../shared/SupplierPhoto';
import type { FarmSupplier } from './farmSupplierPage';

interface FarmSupplierCardProps {
  supplier: FarmSupplier;
  /**
   * Should be the same function between renders, or memo can't skip the card.
   */
  onChoose: (supplier: FarmSupplier) => void;
}

/** A shop that sells farm goods. */
export const FarmSupplierCard = memo(({ supplier, onChoose }: FarmSupplierCardProps) => {
  // Without a city the line reads "Location not shown", followed by the count.
  const { name, city, photo, products } = supplier;
  return (
    <Card>
      <Stack gap={3}>
        <Row align="flex-start">
          <SupplierPhoto name={name} logo={photo} />
          <View style={styles.facts}>
            <ThemedText variant="heading" accessibilityRole="text">
              {name}
            </ThemedText>
            <ThemedText>{`${city ?? 'Location not shown'} · ${countOf(products, 'farm goods offer')}`}</ThemedText>
          </View>
        </Row>
        <Button block about={name} onPress={() => onChoose(supplier)}>
          See farm goods
        </Button>
      </Stack>
    </Card>
  );
});

/**
 * Takes the width left beside the photo, so that a long name wraps there.
 */
const styles = StyleSheet.create({ facts: { flex: 1, gap: 4 } });

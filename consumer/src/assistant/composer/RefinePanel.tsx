import { Button, Card, Row, Stack, TextInput, ThemedText } from '@marevo/ui';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ShopAssistantAction } from '../../records/assistant/ShopAssistantMessage';
import { wholeShillings } from '../../texts/typedText';
import { CheckRow } from './CheckRow';

interface RefinePanelProps {
  query: string;
  /** How many results the customer saw. */
  previousCount: number | null;
  busy: boolean;
  onRefine: (action: ShopAssistantAction) => void;
}

/** Narrows the last search by price and stock. */
export function RefinePanel({ query, previousCount, busy, onRefine }: RefinePanelProps) {
  const [isOpen, setOpen] = useState(false);
  const [lowest, setLowest] = useState('');
  const [highest, setHighest] = useState('');
  const [inStock, setInStock] = useState(false);

  if (!isOpen) {
    return (
      <Button
        size="sm"
        variant="secondary"
        icon="sliders"
        accessibilityLabel={`Refine results for ${query}`}
        onPress={() => setOpen(true)}
        style={styles.opener}
      >
        Refine results
      </Button>
    );
  }
  const apply = () =>
    onRefine({
      type: 'refine',
      query,
      ...(lowest && { min_price: Number(lowest) }),
      ...(highest && { max_price: Number(highest) }),
      ...(inStock && { available_only: true }),
      ...(previousCount !== null && { previous_count: previousCount }),
    });
  return (
    <Card>
      <Stack gap={3}>
        <ThemedText variant="subheading" accessibilityRole="header">{`Refine “${query}”`}</ThemedText>
        <Row gap={2}>
          <PriceField label="Min price (UGX)" value={lowest} onChange={setLowest} />
          <PriceField label="Max price (UGX)" value={highest} onChange={setHighest} />
        </Row>
        <CheckRow label="Only confirmed in stock" checked={inStock} onChange={setInStock} />
        <Row gap={2}>
          <Button disabled={busy} onPress={apply}>
            Apply
          </Button>
          <Button variant="secondary" onPress={() => setOpen(false)}>
            Close
          </Button>
        </Row>
      </Stack>
    </Card>
  );
}

interface PriceFieldProps {
  label: string;
  value: string;
  onChange: (digits: string) => void;
}

/** Takes digits only, so that what stands there is what is searched for. */
const PriceField = ({ label, value, onChange }: PriceFieldProps) => (
  <View style={styles.field}>
    <TextInput
      label={label}
      keyboardType="numeric"
      value={value}
      onChangeText={(typed) => onChange(wholeShillings(typed))}
    />
  </View>
);

const styles = StyleSheet.create({ opener: { alignSelf: 'flex-start' }, field: { flex: 1 } });

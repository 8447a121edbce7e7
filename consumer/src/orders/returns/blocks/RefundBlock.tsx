import { formatUgx, Row, Stack, ThemedText } from '@marevo/ui';
import { StyleSheet } from 'react-native';
import type { RefundBreakdown } from '../../../records/orders/returnRecords';
import { AmountRow } from '../../../shared/AmountRow';

const isAboveZero = (amount: string) => Number(amount) > 0;

interface RefundBlockProps {
  r: RefundBreakdown;
  title?: string;
}

/** How a refund is made up. All figures are the server's. */
export function RefundBlock({ r, title = 'Estimated refund' }: RefundBlockProps) {
  const { components, deductions, non_refundable_total: kept, for_information, estimated_refund, note } = r;
  return (
    <Stack gap={1}>
      <ThemedText variant="subheading">{title}</ThemedText>
      {components
        .filter(({ original }) => isAboveZero(original))
        .map(({ component, label, original, refund, treatment }) => (
          <AmountRow
            key={component}
            // What brings nothing back stays out of the sum that the other rows add up to.
            small={treatment !== 'REFUNDABLE'}
            label={label}
            amount={treatment === 'REFUNDABLE' ? formatUgx(refund) : `${formatUgx(original)} not refunded`}
          />
        ))}
      {deductions.map(({ label, amount }) => (
        <AmountRow key={label} label={label} amount={`− ${formatUgx(amount)}`} />
      ))}
      {isAboveZero(kept) && <AmountRow small label="Amount not returned" amount={formatUgx(kept)} />}
      {for_information.map(({ label, amount }) => (
        <ThemedText key={label} variant="caption" tone="muted">
          {`${label}: ${formatUgx(amount)}`}
        </ThemedText>
      ))}
      <Row align="flex-start">
        <ThemedText style={[styles.bold, styles.label]}>Estimated money back</ThemedText>
        <ThemedText style={styles.bold}>{formatUgx(estimated_refund)}</ThemedText>
      </Row>
      {note ? (
        <ThemedText variant="caption" tone="muted">
          {note}
        </ThemedText>
      ) : null}
    </Stack>
  );
}

const styles = StyleSheet.create({ bold: { fontWeight: '700' }, label: { flex: 1 } });

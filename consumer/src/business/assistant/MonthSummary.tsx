/*
 * Shows the month's recorded money as a card: totals, the number of orders to check, the issues by
 * kind and the largest suppliers. It computes nothing itself and only formats the figures it is
 * given.
 */
import { Button, Card, countOf, formatMoneyText, Stack, ThemedText } from '@marevo/ui';
import type { BusinessHelpAnswer } from '../../records/business/help';

interface MonthSummaryProps {
  /**
   * The parent must have ruled out a missing finance part before it renders this card.
   */
  finance: NonNullable<BusinessHelpAnswer['finance']>;
  onOpen: () => void;
}

/**
 * Issues and suppliers use their labels as keys, so a label must be unique within its own list.
 * The supplier heading disappears with an empty list, while the count of orders to check is shown
 * even at zero.
 */
export const MonthSummary = ({ finance, onOpen }: MonthSummaryProps) => (
  <Card>
    <Stack gap={2}>
      <ThemedText variant="subheading">{`Money this month · ${finance.month}`}</ThemedText>
      <ThemedText>{`Recorded collections: ${formatMoneyText(finance.collections)}`}</ThemedText>
      <ThemedText>{`Money returned: ${formatMoneyText(finance.returned)}`}</ThemedText>
      <ThemedText>{`Net recorded spending: ${formatMoneyText(finance.net)}`}</ThemedText>
      <ThemedText>{`${countOf(finance.needsCheck, 'order needs', 'orders need')} checking.`}</ThemedText>
      {finance.issues.map(({ label, orders }) => (
        <ThemedText key={label}>{`${label}: ${countOf(orders, 'order')}`}</ThemedText>
      ))}
      {finance.topSuppliers.length > 0 && (
        <ThemedText variant="label">Largest recorded supplier collections</ThemedText>
      )}
      {finance.topSuppliers.map(({ label, paid }) => (
        <ThemedText key={label}>{`${label}: ${formatMoneyText(paid)}`}</ThemedText>
      ))}
      <Button variant="secondary" onPress={onOpen}>
        See bills and money
      </Button>
    </Stack>
  </Card>
);

import { StyleSheet, View } from 'react-native';
import { Card } from '../../controls/cards/Card';
import { StatCard } from '../../controls/cards/StatCard';
import { Icon } from '../../controls/icons/Icon';
import { FittingText } from '../../controls/text/FittingText';
import { ThemedText } from '../../controls/text/ThemedText';
import { formatUgx } from '../../format/formatUgx';
import { AmountBeside } from '../../layout/AmountBeside';
import { Grid } from '../../layout/Grid';
import { useTheme } from '../../theme/ThemeProvider';
import { tintBackground, tintForeground } from '../../theme/tints';
import { TOKENS } from '../../theme/tokens';
import { figuresOf, type PayoutFigure } from './figuresOf';
import type { PayoutSummary } from './PayoutSummary';

const FOUR_COLUMNS_FROM = 1150;

interface PayoutFiguresProps {
  summary: PayoutSummary;
  /** The width of the whole card. */
  width: number;
  wide: boolean;
  testID: string;
}

/** Money that is held, on its way, paid and owed. */
export function PayoutFigures({ summary, width, wide, testID }: PayoutFiguresProps) {
  const figures = figuresOf(summary);
  if (wide) {
    const columns =
      width >= FOUR_COLUMNS_FROM ? { minColumnWidth: 250, maxColumns: 4 } : { minColumnWidth: 300, maxColumns: 2 };
    return (
      <Grid {...columns} testID={testID}>
        {figures.map(({ amount, ...figure }) => (
          <StatCard key={figure.label} {...figure} value={formatUgx(amount)} />
        ))}
      </Grid>
    );
  }
  return (
    <Card testID={testID} style={styles.card}>
      {figures.map((figure) => (
        <FigureRow key={figure.label} {...figure} />
      ))}
    </Card>
  );
}

function FigureRow({ icon, label, caption, amount, tone }: PayoutFigure) {
  const theme = useTheme();
  const accent = tone === 'alert' ? theme.alert : theme.primaryAction;
  return (
    <View style={styles.row}>
      <View style={[styles.icon, { backgroundColor: tintBackground(accent, theme, 14) }]}>
        <Icon name={icon} size={16} color={tintForeground(accent, theme)} />
      </View>
      <AmountBeside
        style={styles.texts}
        amount={
          <FittingText variant="numeric" tone={tone} style={styles.amount}>
            {formatUgx(amount)}
          </FittingText>
        }
      >
        <ThemedText variant="label">{label}</ThemedText>
        <ThemedText variant="caption" tone="muted">
          {caption}
        </ThemedText>
      </AmountBeside>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: TOKENS.space[4] },
  row: { flexDirection: 'row', alignItems: 'center', gap: TOKENS.space[3] },
  icon: { width: 32, height: 32, alignItems: 'center', justifyContent: 'center', borderRadius: TOKENS.radius.md },
  texts: { flex: 1, alignItems: 'center' },
  amount: { textAlign: 'right', fontWeight: '700' },
});

/*
 * Shows the same stat cards in a wrapping row and in a grid, so both layouts can be compared on
 * equal content.
 */
import { Badge, Grid, StatCard } from '@marevo/ui';
import { StyleSheet, View } from 'react-native';
import { Sample } from '../../frame/Sample';

/**
 * Each element needs a key because the array is passed directly as children. Using the same
 * elements in both samples is fine, since React mounts a separate instance for each place. The
 * rating card has no value on purpose of comparison with the filled ones.
 */
const CARDS = [
  <StatCard key="held" icon="lock" label="Held, not available yet" value="UGX 1,250,000" caption="Nothing is held" />,
  <StatCard key="orders" icon="package" label="Orders" value={128} aside={<Badge tone="success">Up 12 %</Badge>} />,
  <StatCard key="owed" icon="receipt" label="Owed to Marevo" value="UGX 45,000" tone="alert" caption="For refunds" />,
  <StatCard key="none" label="Rating" />,
  <StatCard
    key="long"
    icon="wallet"
    label="Total paid to your payout account since you joined"
    value="UGX 112,500,000"
    caption="Payouts completed so far, with those of the agents in your own team"
  />,
];

export function Page() {
  return (
    <>
      <Sample name="In a row">
        <View style={styles.row}>{CARDS}</View>
      </Sample>
      <Sample name="In a grid">
        <Grid minColumnWidth={168}>{CARDS}</Grid>
      </Sample>
    </>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 } });

/*
 * Draws a campaign's badge and its savings text with fixed data: a short and a very long name,
 * next to a price, in a narrow box, and with a reference price but no savings.
 */
import { CampaignBadge, CampaignSavings, Row, ThemedText } from '@marevo/ui';
import { StyleSheet, View } from 'react-native';
import { Sample } from '../../frame/Sample';

/**
 * Agrees with the price typed out below: 25000 less 5000 is 20,000, and 5000 is 20 percent of
 * 25000.
 */
const CAMPAIGN = { name: 'Harvest week', reference_price: '25000', savings: '5000', discount_percent: 20 };

export function Page() {
  return (
    <>
      <Sample name="Badge">
        <CampaignBadge label={CAMPAIGN} />
        <CampaignBadge label={{ name: 'Back to school with everything a family needs for the new term' }} />
      </Sample>
      <Sample name="After the campaign price">
        <Row gap={2} wrap>
          <ThemedText variant="numeric">UGX 20,000</ThemedText>
          <CampaignSavings label={CAMPAIGN} />
        </Row>
      </Sample>
      <Sample name="In little room">
        <View style={styles.narrow}>
          <CampaignSavings label={CAMPAIGN} />
        </View>
      </Sample>
      <Sample name="Reference price only">
        <CampaignSavings label={{ name: 'Harvest week', reference_price: '25000', discount_percent: 0 }} />
      </Sample>
    </>
  );
}

const styles = StyleSheet.create({ narrow: { width: 130 } });

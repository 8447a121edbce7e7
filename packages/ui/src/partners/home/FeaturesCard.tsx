import { StyleSheet, View } from 'react-native';
import type { AppKey } from '../../account/appKey';
import { Badge } from '../../controls/cards/Badge';
import { Card } from '../../controls/cards/Card';
import { Icon } from '../../controls/icons/Icon';
import { ThemedText } from '../../controls/text/ThemedText';
import { Row } from '../../layout/Row';
import { Stack } from '../../layout/Stack';
import { APPLICANT_FEATURES } from '../applicationTables';

/** What the app offers once the applicant is in. */
export const FeaturesCard = ({ app }: { app: AppKey }) => (
  <Card>
    <Stack gap={3}>
      <ThemedText variant="heading">What you can do here</ThemedText>
      {(APPLICANT_FEATURES[app] ?? []).map(({ icon, title, body }) => (
        <Row key={title} align="flex-start">
          <Icon name={icon} />
          <View style={styles.words}>
            <ThemedText variant="label">{title}</ThemedText>
            <ThemedText variant="bodySmall" tone="muted">
              {body}
            </ThemedText>
          </View>
        </Row>
      ))}
      <Badge>Opens after approval</Badge>
    </Stack>
  </Card>
);

const styles = StyleSheet.create({ words: { flex: 1 } });

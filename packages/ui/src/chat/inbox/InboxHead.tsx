import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Card } from '../../controls/cards/Card';
import { ThemedText } from '../../controls/text/ThemedText';
import { ChatIconButton } from '../conversation/ChatIconButton';

/** The title, and behind a bell the settings for alerts. */
export function InboxHead({ title, alerts }: { title: string; alerts?: ReactNode }) {
  const [showsAlerts, setShowsAlerts] = useState(false);
  return (
    <>
      <View style={styles.head}>
        <ThemedText variant="heading" accessibilityRole="header" style={styles.title}>
          {title}
        </ThemedText>
        {alerts && (
          <ChatIconButton
            icon="bell"
            label={showsAlerts ? 'Hide message alerts' : 'Message alerts'}
            onPress={() => setShowsAlerts(!showsAlerts)}
          />
        )}
      </View>
      {alerts && showsAlerts && <Card>{alerts}</Card>}
    </>
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center' },
  title: { flex: 1 },
});

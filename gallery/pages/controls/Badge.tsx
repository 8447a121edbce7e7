/*
 * Shows Badge in each tone, first with its default look and then with a star, and once with a
 * label too long for its space.
 */
import { Badge } from '@marevo/ui';
import { StyleSheet, View } from 'react-native';
import { Sample } from '../../frame/Sample';

/**
 * The as const keeps the literal names, which the tone prop needs; a plain string[] would be too
 * wide.
 */
const TONES = ['neutral', 'success', 'warning', 'info', 'alert', 'healthy'] as const;

export function Page() {
  return (
    <>
      <Sample name="Tones" row>
        {TONES.map((tone) => (
          <Badge key={tone} tone={tone}>
            {tone}
          </Badge>
        ))}
      </Sample>
      <Sample name="With an icon of its own" row>
        {TONES.map((tone) => (
          <Badge key={tone} tone={tone} icon="star">
            {tone}
          </Badge>
        ))}
      </Sample>
      <Sample name="Long label in little room">
        <View style={styles.narrow}>
          <Badge tone="warning">Waiting for the shop in Ntinda to confirm</Badge>
        </View>
      </Sample>
    </>
  );
}

/**
 * Narrow enough that the long label can't fit on one line.
 */
const styles = StyleSheet.create({ narrow: { width: 180 } });

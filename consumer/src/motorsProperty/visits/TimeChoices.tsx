import { Button, Row, Stack, ThemedText } from '@marevo/ui';
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

interface TimeChoicesProps<Value> {
  title?: string;
  /** A button that brings more choices. It stands above them, so that it keeps its place. */
  more?: ReactNode;
  choices: readonly (readonly [value: Value, label: string])[];
  value?: Value;
  onChoose: (value: Value) => void;
  disabled: boolean;
}

/** Large buttons for days, hours or minutes, of which one is chosen. */
export const TimeChoices = <Value extends string | number>(props: TimeChoicesProps<Value>) => (
  <Stack gap={2}>
    {props.title && (
      <Row wrap gap={3}>
        <ThemedText variant="subheading" accessibilityRole="header">
          {props.title}
        </ThemedText>
        {props.more}
      </Row>
    )}
    <Row wrap gap={2}>
      {props.choices.map(([one, label]) => (
        <Button
          key={one}
          variant={one === props.value ? 'primary' : 'secondary'}
          selected={one === props.value}
          disabled={props.disabled}
          onPress={() => props.onChoose(one)}
          style={styles.choice}
        >
          {label}
        </Button>
      ))}
    </Row>
  </Stack>
);

const styles = StyleSheet.create({ choice: { minWidth: 108, paddingHorizontal: 4 } });

import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { Switch } from '../controls/inputs/Switch';
import { ThemedText } from '../controls/text/ThemedText';
import { Row } from './Row';

interface SwitchRowProps extends ComponentProps<typeof Switch> {
  /** The text that people read, if screen readers say other words. */
  text?: string;
}

/** A switch with its text on the left. */
export const SwitchRow = ({ text, ...control }: SwitchRowProps) => (
  <Row>
    <ThemedText style={styles.text}>{text ?? control.label}</ThemedText>
    <Switch {...control} />
  </Row>
);

const styles = StyleSheet.create({ text: { flex: 1 } });

import React, { isValidElement, type ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useTheme } from '../../theme/ThemeProvider';
import { TOKENS } from '../../theme/tokens';
import { ThemedText } from '../text/ThemedText';

interface ListGroupProps {
  title?: string;
  /** The rows; those that a condition left out are skipped. */
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** Rows in one box, with hairlines between them. */
export function ListGroup({ title, children, style, testID }: ListGroupProps) {
  const { border, elevated } = useTheme();
  const rows = React.Children.toArray(children).filter((row) => isValidElement(row));
  return (
    <View testID={testID} style={style}>
      {title ? (
        <ThemedText variant="overline" tone="muted" accessibilityRole="header" style={styles.title}>
          {title}
        </ThemedText>
      ) : null}
      <View style={[styles.box, { borderColor: border, backgroundColor: elevated }]}>
        {rows.map((row, index) => (
          <React.Fragment key={row.key}>
            {index > 0 && <View style={[styles.line, { backgroundColor: border }]} />}
            {row}
          </React.Fragment>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  title: { marginHorizontal: 4, marginBottom: 8 },
  box: { borderWidth: 1, borderRadius: TOKENS.radius.lg, overflow: 'hidden' },
  line: { height: 1, marginLeft: 16 },
});

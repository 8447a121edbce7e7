import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Stack } from '../../layout/Stack';

interface FormStageProps {
  visible: boolean;
  children: ReactNode;
}

/** One stage of a form that leads step by step. What was typed in a hidden one is still there when it comes back. */
export const FormStage = ({ visible, children }: FormStageProps) => (
  <View
    style={!visible && styles.hidden}
    accessibilityElementsHidden={!visible}
    importantForAccessibility={visible ? 'auto' : 'no-hide-descendants'}
  >
    <Stack>{children}</Stack>
  </View>
);

const styles = StyleSheet.create({ hidden: { display: 'none' } });

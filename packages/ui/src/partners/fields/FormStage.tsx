import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Stack } from '../../layout/Stack';
import { StageShownContext } from './unadded';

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
    <StageShownContext value={visible}>
      <Stack>{children}</Stack>
    </StageShownContext>
  </View>
);

const styles = StyleSheet.create({ hidden: { display: 'none' } });

import { StyleSheet } from 'react-native';
import { Icon } from '../../controls/icons/Icon';
import { Pressable } from '../../controls/Pressable';
import { ThemedText } from '../../controls/text/ThemedText';
import { useHighlight } from '../../controls/useHighlight';
import { Row } from '../../layout/Row';
import { useTheme } from '../../theme/ThemeProvider';
import { TOKENS } from '../../theme/tokens';
import type { SellerList } from './useSellerCollection';

/** The way down to the open category. */
export function CollectionPath({ list: { frame, label, state, browse } }: { list: SellerList }) {
  const { textMuted } = useTheme();
  const path = frame?.breadcrumb ?? [];
  return (
    <Row wrap gap={1}>
      <Step
        name={label}
        isAbove={state.node !== undefined}
        onPress={() => browse({ type: 'categoryOpened' })}
        testID="collection-crumb-root"
      />
      {path.map(({ id, name }, place) => {
        const isOpen = place === path.length - 1;
        return (
          <Row key={id} gap={1}>
            <Icon name="chevron-right" size={16} color={textMuted} />
            <Step
              name={name}
              isAbove={!isOpen}
              disabled={isOpen}
              onPress={() => browse({ type: 'categoryOpened', node: id })}
            />
          </Row>
        );
      })}
    </Row>
  );
}

interface StepProps {
  name: string;
  /** The step leads up from the open category. */
  isAbove: boolean;
  disabled?: boolean;
  onPress: () => void;
  testID?: string;
}

function Step({ name, isAbove, disabled = false, onPress, testID }: StepProps) {
  const { focusRing, handlers } = useHighlight();
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={name}
      aria-disabled={disabled}
      disabled={disabled}
      onPress={onPress}
      testID={testID}
      {...handlers}
      style={[styles.step, focusRing]}
    >
      <ThemedText variant="subheading" tone={isAbove ? 'accent' : 'default'}>
        {name}
      </ThemedText>
    </Pressable>
  );
}

const styles = StyleSheet.create({ step: { minHeight: TOKENS.touchTarget, minWidth: 44, justifyContent: 'center' } });

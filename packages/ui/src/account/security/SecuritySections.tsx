import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Card } from '../../controls/cards/Card';
import { Icon } from '../../controls/icons/Icon';
import { ThemedText } from '../../controls/text/ThemedText';
import { Row } from '../../layout/Row';
import { Stack } from '../../layout/Stack';
import { useTheme } from '../../theme/ThemeProvider';
import { tintForeground } from '../../theme/tints';
import { useOneAction } from '../../writes/useOneAction';
import { ActivitySection } from './activity/ActivitySection';
import { ContactSection } from './contacts/ContactSection';
import { DevicesSection } from './devices/DevicesSection';
import { SecurityDivider } from './parts/SecurityDivider';
import { type SecurityScreen, SecurityScreenContext } from './securityScreen';
import { BiometricsRow } from './signInWays/BiometricsRow';
import { GoogleRow } from './signInWays/GoogleRow';
import { TwoStepSection } from './twoStep/TwoStepSection';
import { useSecurityPanel } from './useSecurityPanel';

export function SecuritySections(shared: Pick<SecurityScreen, 'settings' | 'refresh' | 'save'>) {
  const { running, run, runNext } = useOneAction();
  const panels = useSecurityPanel();
  const busy = running !== undefined;
  const buttonState = (action: string) => ({ loading: running === action, disabled: busy && running !== action });

  return (
    <SecurityScreenContext value={{ ...shared, ...panels, run, runNext, busy, buttonState }}>
      <SecuritySection title="How you sign in">
        <GoogleRow />
        <SecurityDivider />
        <BiometricsRow />
      </SecuritySection>
      <SecuritySection title="Two-step verification">
        <TwoStepSection />
      </SecuritySection>
      <SecuritySection title="Your devices">
        <DevicesSection />
      </SecuritySection>
      <SecuritySection title="Contact details">
        <ContactSection />
      </SecuritySection>
      <SecuritySection title="Recent security activity">
        <ActivitySection />
      </SecuritySection>
      <ClosingLine />
    </SecurityScreenContext>
  );
}

function ClosingLine() {
  const theme = useTheme();
  return (
    <Stack gap={1} style={styles.closing}>
      <Row gap={1}>
        <Icon name="lock" size={14} color={tintForeground(theme.chrome, theme)} />
        <ThemedText variant="label">You're in control</ThemedText>
      </Row>
      <ThemedText variant="caption" tone="muted" style={styles.centred}>
        We keep your information safe and never share it without your permission.
      </ThemedText>
    </Stack>
  );
}

function SecuritySection({ title, children }: { title: string; children: ReactNode }) {
  return (
    <Card>
      <Stack gap={2}>
        <ThemedText variant="heading">{title}</ThemedText>
        {children}
      </Stack>
    </Card>
  );
}

const styles = StyleSheet.create({
  closing: { alignItems: 'center' },
  centred: { textAlign: 'center' },
});

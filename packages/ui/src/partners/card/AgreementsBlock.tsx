import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { ApplicationAgreement, PartnerApplication } from '../../account/onboarding/partnerApplication';
import { Button } from '../../controls/buttons/Button';
import { InlineAlert } from '../../controls/cards/InlineAlert';
import { ThemedText } from '../../controls/text/ThemedText';
import { formatDate } from '../../format/formatDate';
import { IntoView } from '../../layout/IntoView';
import { Row } from '../../layout/Row';
import { Stack } from '../../layout/Stack';
import { useTheme } from '../../theme/ThemeProvider';
import { TOKENS } from '../../theme/tokens';
import { DoneMark } from './DoneMark';

interface AgreementsBlockProps {
  application: PartnerApplication;
  /** The card's action that is running. */
  busy?: string;
  onAccept: (kind: string, version: string) => void;
}

/** The agreements, to read and to accept. */
export function AgreementsBlock({ application, busy, onAccept }: AgreementsBlockProps) {
  const [open, setOpen] = useState<string>();
  /** The wordings that the applicant has opened: nobody accepts what they have not opened. */
  const [opened, setOpened] = useState<string[]>([]);
  const agreements = application.agreements ?? [];
  if (agreements.length === 0) return null;
  const turn = (wording: string) => {
    setOpen(open === wording ? undefined : wording);
    setOpened([...opened, wording]);
  };
  return (
    <Stack testID="application-agreements">
      <ThemedText variant="heading">Agreement</ThemedText>
      {agreements.map((agreement) => {
        const { kind, version } = agreement;
        const wording = wordingOf(agreement);
        return (
          <IntoView key={kind} on={open === wording ? wording : 0}>
            <Stack gap={2} evenButtons>
              <AgreementHead agreement={agreement} isOpen={open === wording} onTurn={() => turn(wording)} />
              {open === wording && <AgreementText>{agreement.text}</AgreementText>}
              {agreement.accepted ? (
                <ThemedText tone="muted">
                  Accepted{agreement.acceptedAt ? ` on ${formatDate(agreement.acceptedAt)}` : ''}.
                </ThemedText>
              ) : (
                <Button
                  loading={busy === `agreement-${kind}`}
                  disabled={busy !== undefined || !opened.includes(wording)}
                  about={agreement.title}
                  onPress={() => onAccept(kind, version)}
                  testID={`agreement-accept-${kind}`}
                >
                  I have read it and I accept
                </Button>
              )}
            </Stack>
          </IntoView>
        );
      })}
    </Stack>
  );
}

/** Names one wording of an agreement: each new version has to be read before it is accepted. */
export const wordingOf = ({ kind, version }: ApplicationAgreement) => `${kind} ${version}`;

interface AgreementHeadProps {
  agreement: ApplicationAgreement;
  isOpen: boolean;
  onTurn: () => void;
}

const AgreementHead = ({ agreement, isOpen, onTurn }: AgreementHeadProps) => (
  <>
    <Row>
      <DoneMark isDone={agreement.accepted} />
      <ThemedText style={styles.title}>
        {agreement.title} ({agreement.version})
      </ThemedText>
      <Button
        size="sm"
        variant="secondary"
        expanded={isOpen}
        about={agreement.title}
        onPress={onTurn}
        testID={`agreement-read-${agreement.kind}`}
      >
        {isOpen ? 'Hide' : 'Read'}
      </Button>
    </Row>
    {agreement.acceptedOlderVersion && !agreement.accepted && (
      <InlineAlert tone="alert">
        This agreement has changed since you accepted it. Read the new version and accept it again.
      </InlineAlert>
    )}
  </>
);

/** The wording of an agreement, in a frame of its own. */
export function AgreementText({ children }: { children: string }) {
  const { border } = useTheme();
  return (
    <View style={[styles.frame, { borderColor: border }]}>
      <ScrollView nestedScrollEnabled keyboardShouldPersistTaps="handled" contentContainerStyle={styles.text}>
        <ThemedText>{children}</ThemedText>
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  title: { flex: 1 },
  frame: { maxHeight: 320, borderWidth: 1, borderRadius: TOKENS.radius.md },
  text: { padding: TOKENS.space[3] },
});

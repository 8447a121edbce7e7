/*
 * Shows one inspection report as a card: who made it and when, how grave its findings are, its
 * summary and its limits. The findings themselves appear only while `isOpen` is true. The card
 * keeps no state of its own: a press hands the opposite of `isOpen` to `onToggle`, and the parent
 * decides what is open.
 */
import { Button, Card, countOf, InlineAlert, Stack, ThemedText } from '@marevo/ui';
import type { InspectionReport } from '../../records/assets/AssetTrust';
import { joined } from '../../texts/joined';
import { motorFact } from '../facts/motorFact';
import { ugandaDate } from '../visits/ugandaTime';
import { reportFindingCounts, reportFindings } from './reportFindings';

interface MotorReportProps {
  report: InspectionReport;
  isOpen: boolean;
  onToggle: (isOpen: boolean) => void;
}

/** What a professional found on a vehicle. */
export function MotorReport({ report, isOpen, onToggle }: MotorReportProps) {
  const { booking, inspected_at, summary, limitations } = report;
  // An empty business name falls back as well, because `||` passes over empty text, which `??`
  // would keep.
  const by = joined([booking?.partner?.business_name || 'Professional report', ugandaDate(inspected_at)], ' · ');
  // Drops entries that are no objects, so that the list below can take each finding apart.
  const findings = reportFindings(report.findings);
  // The total includes the lesser grades: one major and one minor finding give major 1, critical 0
  // and total 2.
  const { major, critical, total } = reportFindingCounts(findings);
  // Shown only when nothing major or critical was found, since the warning takes its place.
  const counted = total > 0 ? `${countOf(total, 'finding')} recorded` : 'No structured findings supplied';
  return (
    <Card elevation="flat" padding="sm">
      <Stack gap={3}>
        <ThemedText variant="label">{by}</ThemedText>
        {major + critical > 0 ? (
          <InlineAlert tone="warning">
            {`${critical} safety-critical and ${countOf(major, 'major finding')} recorded. Read the report before deciding.`}
          </InlineAlert>
        ) : (
          <ThemedText>{`${counted}. This does not establish that the vehicle is safe.`}</ThemedText>
        )}
        {summary ? <ThemedText>{summary}</ThemedText> : null}
        <ThemedText tone="muted">{`Limits: ${limitations ?? ''}`}</ThemedText>
        <Button size="sm" variant="secondary" about={by} expanded={isOpen} onPress={() => onToggle(!isOpen)}>
          {isOpen ? 'Hide findings' : 'Read findings'}
        </Button>
        {isOpen && findings.length === 0 && <ThemedText>No detailed findings supplied.</ThemedText>}
        {isOpen &&
          findings.map(({ area, severity, note }, place) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: two findings may read alike
            <Stack key={place} gap={1}>
              <ThemedText variant="label">{`${motorFact(area)} · ${motorFact(severity)}`}</ThemedText>
              <ThemedText>{motorFact(note)}</ThemedText>
            </Stack>
          ))}
      </Stack>
    </Card>
  );
}

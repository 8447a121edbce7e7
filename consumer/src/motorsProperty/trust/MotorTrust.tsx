/*
 * Shows a buyer what was checked on a vehicle: the main checks, the inspection reports and, on
 * request, the remaining checks. The rows come from `data.trust` and the reports from
 * `data.inspections`, which is filtered before use. This component holds what is unfolded, while
 * `MotorReport` only reports presses back. When `live` is false everything stays readable, but a
 * warning appears and the button for finding a mechanic is disabled.
 */
import { Button, Card, InlineAlert, Stack, ThemedText } from '@marevo/ui';
import { useState } from 'react';
import type { AssetListingDetail } from '../../records/assets/AssetListing';
import { isRouteOpen } from '../../session/isRouteOpen';
import { CheckRows } from './CheckRows';
import { MotorReport } from './MotorReport';
import { inspectionReports } from './reportFindings';
import { motorCheckLine, VEHICLE_MAIN_CHECKS, VEHICLE_OTHER_CHECKS } from './trustChecks';

interface MotorTrustProps {
  data: AssetListingDetail;
  /** The checks are as the server knows them now, and the vehicle can be bought. */
  live: boolean;
  /**
   * Called only while `live` is true, from a button that is left out when the route for
   * professionals is not open.
   */
  onInspect: () => void;
  onChecklist: () => void;
}

/** What was checked on a vehicle, and what was not. */
export function MotorTrust({ data, live, onInspect, onChecklist }: MotorTrustProps) {
  // The `report_id` of the one open report, or undefined when all are closed. Keeping a single id
  // means that opening a second report closes the first. Closing the open one sets it back to
  // undefined.
  const [openReport, setOpenReport] = useState<string>();
  // Kept apart from the open report, so showing the other checks leaves that report as it is.
  const [showsOthers, setShowsOthers] = useState(false);
  // Anything but a list becomes an empty one, which leads to the sentence that no report is
  // recorded.
  const reports = inspectionReports(data.inspections);
  return (
    <Card>
      <Stack>
        <ThemedText variant="heading">Check before you buy</ThemedText>
        {!live && (
          <InlineAlert tone="warning">
            These checks may be outdated. Refresh the listing before relying on them.
          </InlineAlert>
        )}
        {isRouteOpen('AssetProfessionals') && (
          <Button block disabled={!live} onPress={onInspect}>
            Find a mechanic to inspect it
          </Button>
        )}
        <ThemedText>A test drive is not an inspection. Read what was checked and what was not.</ThemedText>
        <ThemedText>Seller statements are not proof of ownership or roadworthiness.</ThemedText>
        <CheckRows checks={VEHICLE_MAIN_CHECKS} trust={data.trust} lineOf={motorCheckLine} />
        {reports.length > 0 ? (
          <>
            <ThemedText variant="subheading" accessibilityRole="header">
              Recorded inspection reports
            </ThemedText>
            {reports.map((report) => (
              <MotorReport
                key={report.report_id}
                report={report}
                isOpen={report.report_id === openReport}
                onToggle={(isOpen) => setOpenReport(isOpen ? report.report_id : undefined)}
              />
            ))}
          </>
        ) : (
          <ThemedText>No inspection report recorded for this listing.</ThemedText>
        )}
        <Button block variant="secondary" onPress={onChecklist}>
          Checks to do before buying
        </Button>
        <Button block variant="secondary" expanded={showsOthers} onPress={() => setShowsOthers(!showsOthers)}>
          {showsOthers ? 'Hide other checks' : 'Other checks'}
        </Button>
        {showsOthers && <CheckRows checks={VEHICLE_OTHER_CHECKS} trust={data.trust} lineOf={motorCheckLine} />}
      </Stack>
    </Card>
  );
}

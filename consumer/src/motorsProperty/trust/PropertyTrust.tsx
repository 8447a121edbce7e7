/*
 * Shows a buyer what was checked on a property, what the seller declared about claims, and that
 * reports exist. Checks come from `data.trust`, declarations from the property facts, and reports
 * from `data.inspections`, of which only dates and counts are drawn. Two switches unfold the
 * reports and the other checks. When `live` is false a warning appears and the buttons for a
 * surveyor and for legal help are disabled, but the rest stays usable.
 */
import { Button, Card, countOf, InlineAlert, KeyValueList, Stack, ThemedText } from '@marevo/ui';
import { useState } from 'react';
import type { AssetListingDetail, PropertyFacts } from '../../records/assets/AssetListing';
import type { InspectionReport } from '../../records/assets/AssetTrust';
import { isRouteOpen } from '../../session/isRouteOpen';
import { ugandaDate } from '../visits/ugandaTime';
import { CheckRows } from './CheckRows';
import { inspectionReports, reportFindingCounts } from './reportFindings';
import { PROPERTY_CLAIM_FIELDS, PROPERTY_MAIN_CHECKS, PROPERTY_OTHER_CHECKS, propertyCheckLine } from './trustChecks';

interface PropertyTrustProps {
  data: AssetListingDetail;
  /** The checks are as the server knows them now. */
  live: boolean;
  onChecklist: () => void;
  /**
   * This and `onLegal` are reached only while `live` is true and the route for professionals is
   * open.
   */
  onSurvey: () => void;
  onLegal: () => void;
}

/** What was checked on a property, and what was not. */
export function PropertyTrust({ data, live, onChecklist, onSurvey, onLegal }: PropertyTrustProps) {
  // One switch for all reports together, unlike on a vehicle, where each report opens by itself.
  // It has no effect when there are no reports, as the list is then empty.
  const [showsReports, setShowsReports] = useState(false);
  const [showsOthers, setShowsOthers] = useState(false);
  // Entries that are no objects are left out here, so the number on the button matches the cards
  // below it.
  const reports = inspectionReports(data.inspections);
  return (
    <Card>
      <Stack>
        <ThemedText variant="heading">Check before you buy</ThemedText>
        {!live && <InlineAlert tone="warning">Refresh these checks before relying on them.</InlineAlert>}
        <ThemedText>
          A title upload, a seller's statement or a professional report is not proof that the seller owns the land or
          can transfer it.
        </ThemedText>
        <CheckRows checks={PROPERTY_MAIN_CHECKS} trust={data.trust} lineOf={propertyCheckLine} />
        <ThemedText variant="subheading" accessibilityRole="header">
          Boundaries and possible claims
        </ThemedText>
        <KeyValueList columns={1} items={claimRows(data.listing.property ?? {})} />
        {reports.length > 0 ? (
          <Button block variant="secondary" expanded={showsReports} onPress={() => setShowsReports(!showsReports)}>
            {showsReports ? 'Hide recorded reports' : `Recorded reports (${reports.length})`}
          </Button>
        ) : (
          <ThemedText>No professional report recorded for this listing.</ThemedText>
        )}
        {showsReports && reports.map((report) => <PropertyReport key={report.report_id} report={report} />)}
        {isRouteOpen('AssetProfessionals') && (
          <>
            <Button block disabled={!live} onPress={onSurvey}>
              Find a land surveyor
            </Button>
            <Button block variant="secondary" disabled={!live} onPress={onLegal}>
              Find legal help
            </Button>
          </>
        )}
        <Button block variant="secondary" onPress={onChecklist}>
          Checks to do before buying
        </Button>
        <Button block variant="secondary" expanded={showsOthers} onPress={() => setShowsOthers(!showsOthers)}>
          {showsOthers ? 'Hide other checks' : 'Other checks'}
        </Button>
        {showsOthers && <CheckRows checks={PROPERTY_OTHER_CHECKS} trust={data.trust} lineOf={propertyCheckLine} />}
      </Stack>
    </Card>
  );
}

/**
 * Without property facts the caller passes an empty object, and each claim then reads as not
 * provided instead of vanishing.
 */
function claimRows(property: PropertyFacts) {
  // The label is made from the field name: "boundary_disputes" becomes "boundary disputes (seller
  // declaration)". Renaming a field changes what buyers read.
  const claims = PROPERTY_CLAIM_FIELDS.map((field) => {
    const text = property[field];
    // Only text with something in it counts as an answer. A missing value, a blank such as " " or
    // a value of another type gives "Not provided", so silence is not mistaken for "no claims".
    const isText = typeof text === 'string' && text.trim() !== '';
    return {
      label: `${field.replaceAll('_', ' ')} (seller declaration)`,
      value: isText ? text : 'Not provided — check independently',
    };
  });
  // The same for each property and independent of what the seller wrote: it tells that size and
  // location come from the seller.
  const boundaries = {
    label: 'Land boundaries',
    value: 'Public size and location are seller-provided. Ask a surveyor to confirm the boundaries.',
  };
  // The general warning about boundaries stands above the seller's own statements.
  return [boundaries, ...claims];
}

/** Tells only that there is a report: the rest is for those who may read it. */
function PropertyReport({ report: { inspected_at, findings } }: { report: InspectionReport }) {
  // Only the counts are taken from the findings, never their notes. Lesser grades are in the total
  // alone: two minor findings give major 0, critical 0 and total 2, and so no warning.
  const { major, critical, total } = reportFindingCounts(findings);
  return (
    <Card elevation="flat" padding="sm">
      <Stack gap={3}>
        <ThemedText variant="label">{`Report recorded · ${ugandaDate(inspected_at)}`}</ThemedText>
        {major + critical > 0 ? (
          <InlineAlert tone="warning">
            {`${major} major and ${countOf(critical, 'safety-critical finding')} recorded.`}
          </InlineAlert>
        ) : (
          <ThemedText>
            {`${countOf(total, 'categorized finding')} recorded. This does not establish that the property is safe to buy.`}
          </ThemedText>
        )}
        <ThemedText tone="muted">Private findings and documents are not published.</ThemedText>
      </Stack>
    </Card>
  );
}

/*
 * Turns a verification record into a row of badges. The profile status is shown whether approved
 * or not, while identity, business and qualifications get a badge only if there is something to
 * show.
 */
import { Badge, Row } from '@marevo/ui';
import type { ProfessionalVerification } from '../records/assets/AssetProfessional';
import { professionalStatus, verifiedQualifications } from './professionalWords';

/** What Marevo has verified of a professional. */
export function VerificationBadges({ verification }: { verification?: ProfessionalVerification | null }) {
  if (!verification) return null;
  // `qualificationsSubmitted` is a count. It is turned into a boolean before it guards its badge,
  // since a bare 0 would be rendered as text outside a text element, which React Native refuses.
  const { profileStatus, identityVerified, businessVerified, qualificationsSubmitted } = verification;
  const qualifications = verifiedQualifications(verification);
  return (
    <Row wrap gap={2}>
      {profileStatus === 'APPROVED' ? (
        <Badge tone="success">Approved by Marevo</Badge>
      ) : (
        <Badge tone="warning">{professionalStatus(profileStatus)}</Badge>
      )}
      {identityVerified && <Badge tone="success">Identity verified</Badge>}
      {businessVerified && <Badge tone="success">Business verified</Badge>}
      {qualifications && <Badge tone="success">{qualifications}</Badge>}
      {!!qualificationsSubmitted && <Badge>{`${qualificationsSubmitted} submitted, not yet verified`}</Badge>}
    </Row>
  );
}

/*
 * Shows the blocks of a partner application, most of them fed from one sample. `agreement` and
 * `item` are templates that the application spreads and varies, and `refused` turns the whole into
 * a rejected one. The page also installs an account kit whose request function answers the code
 * check and refuses everything else.
 */
import {
  AccountPhoneLine,
  AgreementsBlock,
  ChecklistBlock,
  type PartnerApplication,
  PartnerInvitationCode,
  RejectedNextStep,
} from '@marevo/ui/partners';
import { useState } from 'react';
import { useSampleAccountKit } from '../../frame/AccountSample';
import { Sample } from '../../frame/Sample';

const agreement = {
  kind: 'TERMS',
  title: 'Merchant Agreement',
  version: '3',
  text: 'You sell only what you own, keep your prices true, and hand over orders on time. '.repeat(14),
  accepted: false,
};
const item = {
  key: 'place',
  title: 'Your shop on the map',
  explanation: 'Buyers and riders go there.',
  classification: 'REQUIRED',
  status: 'NOT_REVIEWED',
  provided: false,
};
/**
 * The agreements cover three cases: open, accepted, and accepted in an older version, where
 * `accepted` stays false. The summary is written by hand and not counted from the checklist: 4
 * satisfied and 5 outstanding make the total of 9, while the checklist has three entries.
 */
const application: PartnerApplication = {
  applicationId: 'application-1',
  kind: 'MERCHANT',
  status: 'DRAFT',
  version: 2,
  data: {},
  documents: [],
  requiredDocuments: [],
  missingFields: [],
  contacts: {},
  agreements: [
    agreement,
    { ...agreement, kind: 'DATA', title: 'How Marevo uses your data', accepted: true, acceptedAt: '2026-11-02' },
    { ...agreement, kind: 'FEES', title: 'Fees for wholesale and for partners', acceptedOlderVersion: true },
  ],
  checklist: [
    item,
    { ...item, key: 'name', title: 'Your legal name', provided: true },
    {
      ...item,
      key: 'licence',
      entryLabel: 'Kasozi Ntinda',
      title: 'Trading licence',
      classification: 'RECOMMENDED',
      status: 'NEEDS_CLARIFICATION',
      reviewNote: 'Which year is it for?',
    },
  ],
  checklistSummary: {
    required: {
      satisfied: 4,
      total: 9,
      outstanding: ['Your shop on the map', 'Certificate', 'Payout account', 'Agreement', 'What you sell'],
    },
    recommended: { missing: ['Trading licence'] },
  },
};

/**
 * Replaces only the status and the decision, so the three refusals differ in nothing but the next
 * step.
 */
const refused = (nextStep: 'RESUBMIT' | 'APPEAL' | 'APPEAL_UNDER_REVIEW'): PartnerApplication => ({
  ...application,
  status: 'REJECTED',
  decision: { nextStep },
});

export function Page() {
  useSampleAccountKit(async (path) => {
    // The delay leaves time to see the waiting state before either outcome.
    await new Promise((resolve) => setTimeout(resolve, 800));
    // Accepts any code, since only the end of the path is looked at.
    if (path.endsWith('/validate')) return { valid: true };
    // Adds the status to a real Error, so the caller gets both a message and a 409.
    throw Object.assign(new Error('This is not possible for this application.'), { status: 409 });
  }, 'MERCHANT');
  // Starts filled in, so there is a code to check without typing.
  const [code, setCode] = useState('NAKATO24');
  return (
    <>
      <Sample name="Agreements">
        <AgreementsBlock application={application} onAccept={() => undefined} />
      </Sample>
      <Sample name="Checklist">
        <ChecklistBlock application={application} />
      </Sample>
      <Sample name="After a refusal">
        <RejectedNextStep application={refused('RESUBMIT')} onChange={() => undefined} />
        <RejectedNextStep application={refused('APPEAL')} onChange={() => undefined} />
        <RejectedNextStep application={refused('APPEAL_UNDER_REVIEW')} onChange={() => undefined} />
      </Sample>
      <Sample name="Invitation code">
        <PartnerInvitationCode kind="MERCHANT" value={code} onChange={setCode} />
      </Sample>
      <Sample name="Phone of the account">
        <AccountPhoneLine phone="+256 701 234 567" />
        <AccountPhoneLine />
      </Sample>
    </>
  );
}

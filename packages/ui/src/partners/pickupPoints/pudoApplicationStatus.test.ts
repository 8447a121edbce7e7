import type { ApplicationNextStep, ApplicationStatus } from '../../account/onboarding/partnerApplication';
import { statusInfo } from '../applicationTables';
import { partnerApplication } from '../testing/partnerRecords';
import { pudoApplicationStatus, shouldCheckPudoApproval } from './pudoApplicationStatus';

const refused = (nextStep: ApplicationNextStep) => partnerApplication({ status: 'REJECTED', decision: { nextStep } });
const inStatus = (status: ApplicationStatus) => partnerApplication({ status });

it.each([
  ['nothing read yet', undefined, false],
  ['no application', [], false],
  ['one that waits', [inStatus('SUBMITTED')], true],
  ['an approved one', [inStatus('APPROVED')], true],
  ['one that waits beside one being edited', [inStatus('SUBMITTED'), inStatus('DRAFT')], false],
  ['an appeal under review', [refused('APPEAL_UNDER_REVIEW')], true],
  ['a refused one to send again', [refused('RESUBMIT')], false],
])('keeps checking for %s: %#', (_, applications, expected) => {
  expect(shouldCheckPudoApproval(applications)).toBe(expected);
});

it('knows no words for a status that is new to it, and stays readable', () => {
  expect(pudoApplicationStatus('ARCHIVED')).toBeUndefined();
  expect(statusInfo('ARCHIVED')).toMatchObject({ label: 'ARCHIVED', tone: 'neutral' });
});

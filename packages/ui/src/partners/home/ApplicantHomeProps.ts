import type { ReactNode } from 'react';
import type { SessionRecord } from '../../account/sessionRecord';

/** What the host app gives its applicant home. */
export interface ApplicantHomeProps {
  onOpenSecurity: () => void;
  onSignOut: () => void;
  /** Lets the account into the app. Returns false if the app could not take the session. */
  onApproved: (session: AppSessionAnswer) => unknown;
  /** What the host app shows below the title. */
  header?: ReactNode;
  /** Called each time the applications were read. */
  onApplicationsChecked?: () => void;
}

export type AppSessionAnswer = { upgraded: true } & SessionRecord;

import { type ApplicationCardProps, ExistingApplicationCard } from './ExistingApplicationCard';

/** The card of one application, made afresh for each. */
export const ApplicationCard = (props: ApplicationCardProps) => (
  <ExistingApplicationCard key={props.application.applicationId} {...props} />
);

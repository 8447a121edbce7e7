// The parts of account screens, for screens that stand in the same frame.
export { AuthHeading } from './AuthHeading';
export { AuthLogo } from './AuthLogo';
export { AuthScreen } from './AuthScreen';
export { ChoiceChips } from './ChoiceChips';
export { CodeEntry } from './CodeEntry';
export { DATA_CONSENT } from './dataConsent';
export { InlineLinkRow } from './InlineLinkRow';
export { LegalLine } from './LegalLine';
export { PasswordField } from './PasswordField';
export { passwordProblem } from './passwordProblem';
export { StepProgress } from './StepProgress';
export { VerifiedBadge } from './VerifiedBadge';

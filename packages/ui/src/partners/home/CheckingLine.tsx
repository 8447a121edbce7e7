import { ThemedText } from '../../controls/text/ThemedText';
import type { ApplicantHome } from './useApplicantHome';

interface CheckingLineProps {
  home: ApplicantHome;
  /** Keeps the line's room between checks: if the home checks by itself, nothing may move under a finger. */
  isKept: boolean;
  text: string;
}

/** Tells that the home asks where the applications stand. */
export const CheckingLine = ({ home, isKept, text }: CheckingLineProps) =>
  (isKept || home.running === 'check') && (
    <ThemedText tone="muted">{home.running === 'check' ? text : '\u00a0'}</ThemedText>
  );

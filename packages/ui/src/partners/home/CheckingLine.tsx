import { ThemedText } from '../../controls/text/ThemedText';
import type { ApplicantHome } from './useApplicantHome';

interface CheckingLineProps {
  home: ApplicantHome;
  /** The home looks again by itself: the line keeps its room, so that nothing moves under a finger. */
  isKept: boolean;
  text: string;
}

/** Tells that the home asks where the applications stand. */
export const CheckingLine = ({ home, isKept, text }: CheckingLineProps) =>
  (isKept || home.running === 'check') && (
    <ThemedText tone="muted">{home.running === 'check' ? text : '\u00a0'}</ThemedText>
  );

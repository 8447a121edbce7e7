import type { ReactNode } from 'react';
import { InlineAlert, type InlineAlertProps } from '../controls/cards/InlineAlert';
import { useTappedAgain } from '../controls/sameTap';
import { IntoView } from './IntoView';

interface AnswerAlertProps extends InlineAlertProps {
  /** For an answer that may come late: a user who has scrolled past it by then stays there. */
  comesLate?: boolean;
}

/**
 * The answer to a tap: what was done, or, with another `tone`, why it failed. It comes into view wherever it stands,
 * also when another tap gives the same answer. For what nobody has tapped for, such as a late read that failed, use an
 * `InlineAlert`.
 */
export function AnswerAlert({ comesLate, tone = 'success', ...props }: AnswerAlertProps) {
  const times = useTappedAgain();
  return (
    <IntoView key={`${times} ${props.title} ${textOf(props.children)}`} comesLate={comesLate}>
      <InlineAlert tone={tone} {...props} />
    </IntoView>
  );
}

const textOf = (children: ReactNode) =>
  [children]
    .flat()
    .filter((part) => typeof part !== 'object')
    .join('');

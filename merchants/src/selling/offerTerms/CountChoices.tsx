/*
 * Offers a list of numbers through Choices, turning options and current value into strings alike
 * so that they match; a value outside the list matches no option.
 */
import type { ComponentProps } from 'react';
import { Choices } from '../../shared/Choices';

interface CountChoicesProps extends Pick<ComponentProps<typeof Choices>, 'title' | 'about' | 'disabled' | 'onChoose'> {
  counts: number[];
  value: number;
}

/** Common quantities, which need no typing. */
export const CountChoices = ({ counts, value, ...choices }: CountChoicesProps) => (
  <Choices
    {...choices}
    options={counts.map((count) => ({ value: String(count), label: String(count) }))}
    value={String(value)}
  />
);

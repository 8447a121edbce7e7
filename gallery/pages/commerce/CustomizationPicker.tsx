/*
 * Runs the customization picker on sets of options and prints below it what the value still lacks
 * and what it costs extra. The picker reports each change to its wrapper's state, and the same
 * options and value then go to the picker and to both helper functions, so that text and choice
 * stay in step.
 */
import {
  type CustomizationOption,
  CustomizationPicker,
  type CustomizationValue,
  customizationExtra,
  customizationProblem,
  ThemedText,
} from '@marevo/ui';
import { useState } from 'react';
import { Sample } from '../../frame/Sample';

/**
 * Covers required and optional options, and limits on how many to select. `extras` has four values
 * but three prices, so 'Fried plantain' has no price at its position.
 */
const OPTIONS: CustomizationOption[] = [
  { key: 'size', label: 'Size', type: 'CHOICE', required: true, values: ['Small', 'Large'], prices: [0, 2000] },
  { key: 'spice', label: 'Spice', type: 'CHOICE', values: ['Mild', 'Hot'] },
  {
    key: 'extras',
    label: 'Extras',
    type: 'MULTI',
    min_select: 1,
    max_select: 2,
    values: ['Egg', 'Avocado', 'Cheese', 'Fried plantain'],
    prices: [1000, 1500, 2000],
  },
  { key: 'drink', label: 'Drink', type: 'MULTI', max_select: 1, values: ['Water', 'Passion juice'] },
  { key: 'name', label: 'Name on the box', type: 'TEXT', required: true, max_length: 20 },
];

const LONG: CustomizationOption[] = [
  {
    key: 'fabric',
    label: 'Fabric of the cushions and of the matching curtains for the living room',
    type: 'CHOICE',
    values: ['Hand-woven cotton from Jinja with a double seam and hidden zips', 'Linen', 'Bark cloth'],
    prices: [125000, 0, 1250000],
  },
];

/**
 * Each use keeps its own value, so the samples do not affect one another.
 */
function Picker({
  options,
  start = {},
  large,
}: {
  options: CustomizationOption[];
  start?: CustomizationValue;
  large?: boolean;
}) {
  // `start` counts only on the first render. Below, a null or undefined problem reads as
  // 'Complete'.
  const [value, setValue] = useState(start);
  return (
    <>
      <CustomizationPicker options={options} value={value} onChange={setValue} largeChoices={large} />
      <ThemedText variant="bodySmall" tone="muted">
        {customizationProblem(options, value) ?? 'Complete'}, extra {customizationExtra(options, value)}
      </ThemedText>
    </>
  );
}

export function Page() {
  return (
    <>
      <Sample name="Nothing chosen yet">
        <Picker options={OPTIONS} />
      </Sample>
      <Sample name="Large choices, no further extra can be chosen">
        <Picker options={OPTIONS} start={{ size: 'Large', extras: ['Egg', 'Cheese'], name: 'Akello' }} large />
      </Sample>
      <Sample name="Long values">
        <Picker options={LONG} start={{ fabric: 'Linen' }} />
      </Sample>
      <Sample name="Long values, large choices">
        <Picker options={LONG} start={{ fabric: 'Bark cloth' }} large />
      </Sample>
    </>
  );
}

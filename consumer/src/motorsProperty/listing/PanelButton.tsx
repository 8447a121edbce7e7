/*
 * Ties a button to one named panel of a shared `panels` state: it toggles that panel and reports
 * whether it is unfolded.
 */
import { Button } from '@marevo/ui';
import type { ComponentProps } from 'react';
import type { Panels } from './usePanels';

/**
 * `expanded`, `onPress` and `children` are left out because the panel state and `label` supply
 * them.
 */
interface PanelButtonProps<Panel extends string>
  extends Omit<ComponentProps<typeof Button>, 'expanded' | 'onPress' | 'children'> {
  panels: Panels<Panel>;
  panel: Panel;
  label: string;
}

/** Unfolds a part of the page, or folds it away. */
export const PanelButton = <Panel extends string>({ panels, panel, label, ...look }: PanelButtonProps<Panel>) => (
  <Button variant="secondary" expanded={panels.open === panel} onPress={() => panels.toggle(panel)} {...look}>
    {label}
  </Button>
);

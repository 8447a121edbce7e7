/*
 * Shows duties either as presets or as one button each. The caller keeps the choice: a tap works
 * out a new list from tasks and passes it to onChange, and the buttons change once that list comes
 * back. The step from presets to single duties goes one way while the component is mounted.
 */
import { Button, Row, Stack, ThemedText } from '@marevo/ui';
import { useState } from 'react';
import type { BusinessPermission } from '../../records/business/BusinessPermission';
import type { DutyOption } from '../../records/business/management';
import { DUTY_PRESETS, selectedDuties, toggled, withPreset } from './staffDuties';

interface DutyChoiceProps {
  options: readonly DutyOption[];
  tasks: readonly BusinessPermission[];
  showsEach: boolean;
  disabled: boolean;
  /**
   * Gets the whole list, not the difference: with assets.view chosen, a tap on assets.move gives
   * both.
   */
  onChange: (tasks: BusinessPermission[]) => void;
}

/** Duties that go together at a tap, or one by one. */
export function DutyChoice({ options, tasks, showsEach, disabled, onChange }: DutyChoiceProps) {
  // Only the first value of showsEach counts; changing it later does not switch the view.
  const [isEach, setEach] = useState(showsEach);
  if (isEach) {
    return (
      <Stack gap={2}>
        {options.map(({ key, label }) => {
          const isAllowed = tasks.includes(key);
          return (
            <Button
              key={key}
              block
              variant={isAllowed ? 'primary' : 'secondary'}
              selected={isAllowed}
              disabled={disabled}
              onPress={() => onChange(toggled(tasks, key))}
            >
              {`${isAllowed ? 'Allowed' : 'Not allowed'}: ${label}`}
            </Button>
          );
        })}
      </Stack>
    );
  }
  // A preset has its check only if all its keys are in tasks, so one of two is not enough. Duties
  // chosen singly count as well, which means a preset can be checked without having been tapped.
  return (
    <Stack gap={3}>
      <ThemedText variant="bodySmall" tone="muted">
        Choose common duties, or choose individual duties below.
      </ThemedText>
      <Row gap={2} wrap>
        {DUTY_PRESETS.map((preset) => (
          <Button
            key={preset.name}
            variant="secondary"
            size="sm"
            icon={preset.keys.every((key) => tasks.includes(key)) ? 'check' : undefined}
            disabled={disabled}
            onPress={() => onChange(withPreset(tasks, preset))}
          >
            {preset.name}
          </Button>
        ))}
      </Row>
      <ThemedText accessibilityLiveRegion="polite">{`Selected duties: ${selectedDuties(options, tasks)}`}</ThemedText>
      <Button variant="secondary" disabled={disabled} onPress={() => setEach(true)}>
        Choose or change individual duties
      </Button>
    </Stack>
  );
}

import { Icon } from '../../controls/icons/Icon';
import type { IconName } from '../../controls/icons/iconNames';
import { ThemedText } from '../../controls/text/ThemedText';
import { IntoView } from '../../layout/IntoView';
import { Row } from '../../layout/Row';
import { Stack } from '../../layout/Stack';
import type { Stages } from './useStages';

interface StageHeadProps {
  stages: Stages;
  title: string;
  icon?: IconName;
  testID?: string;
}

/** Which step it is. It comes into view with each new one, since the buttons stand at the end of the last. */
export function StageHead({ stages: { stage, first, last, isMoved }, title, icon, testID }: StageHeadProps) {
  const head = (
    <Stack gap={1} testID={testID}>
      <ThemedText variant="bodySmall" tone="muted">
        Step {stage - first + 1} of {last - first + 1}
      </ThemedText>
      <Row gap={2}>
        {icon && <Icon name={icon} />}
        <ThemedText variant="heading">{title}</ThemedText>
      </Row>
    </Stack>
  );
  return isMoved ? <IntoView key={stage}>{head}</IntoView> : head;
}

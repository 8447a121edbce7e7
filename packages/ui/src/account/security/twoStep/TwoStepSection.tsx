import { useState } from 'react';
import { View } from 'react-native';
import { Badge } from '../../../controls/cards/Badge';
import { ConfirmDialog } from '../../../controls/dialogs/ConfirmDialog';
import { Switch } from '../../../controls/inputs/Switch';
import { IntoView } from '../../../layout/IntoView';
import { Row } from '../../../layout/Row';
import { messageOf } from '../../messageOf';
import { securitySettingsApi } from '../../securitySettingsApi';
import { NoticeAlert } from '../parts/NoticeAlert';
import { SecurityRow } from '../parts/SecurityRow';
import { turnOffTwoStep, turnOnTwoStep } from '../securityChange';
import { useSecurityScreen } from '../securityScreen';
import { useCodeForm } from '../useCodeForm';
import { TwoStepPanel } from './TwoStepPanel';

export function TwoStepSection() {
  const { settings, panel, toggle, close, run, save, busy, buttonState } = useSecurityScreen();
  const { enabled, destination } = settings.twoStep;
  const [leaving, setLeaving] = useState(false);
  const codeForm = useCodeForm({
    name: 'two-step',
    send: securitySettingsApi.sendTwoStepCode,
    confirm: turnOnTwoStep,
    onSaved: (channel) => {
      close('twoStep');
      return { value: channel };
    },
  });
  const open = panel === 'twoStep' && !enabled;

  const turningOff = buttonState('two-step-off');
  const turnOff = () =>
    run('two-step-off', async () => {
      codeForm.dispatch({ type: 'started' });
      await save(turnOffTwoStep()).catch((error) => codeForm.dispatch({ type: 'failed', text: messageOf(error) }));
      setLeaving(false);
    });

  return (
    <>
      <IntoView on={enabled ? 'on' : 0}>
        <SecurityRow
          testID="security-two-step-row"
          icon="shield"
          title="Two-step verification"
          subtitle={
            enabled ? `On — codes go to ${destination || 'your verified contact'}` : 'Add another check when signing in'
          }
          trailing={
            <Row gap={2}>
              {!enabled && (
                <View>
                  <Badge>Optional</Badge>
                </View>
              )}
              <Switch
                testID="two-step-switch"
                label="Two-step verification"
                on={enabled || open}
                onChange={() => (enabled ? setLeaving(true) : toggle('twoStep'))}
                disabled={busy}
              />
            </Row>
          }
        />
      </IntoView>
      {open ? <TwoStepPanel {...codeForm} /> : <NoticeAlert notice={codeForm.form.notice} />}
      <ConfirmDialog
        open={leaving}
        title="Turn off two-step verification?"
        body="Signing in will need only your Google account. You can turn it back on at any time."
        confirmLabel="Turn off"
        busy={turningOff.loading}
        confirmDisabled={turningOff.disabled}
        onConfirm={turnOff}
        onCancel={() => setLeaving(false)}
      />
    </>
  );
}

import { useCallback, useState } from 'react';
import { BackHandler } from 'react-native';
import { Button } from '../../controls/buttons/Button';
import { Card } from '../../controls/cards/Card';
import { CoverLayer } from '../../controls/dialogs/CoverLayer';
import { ThemedText } from '../../controls/text/ThemedText';
import { AnswerAlert } from '../../layout/AnswerAlert';
import { Stack } from '../../layout/Stack';
import { errorMessage } from '../../network/errorMessage';
import { useTheme } from '../../theme/ThemeProvider';
import { appLockStatus, unlockWithDevice } from './appLock';
import { EnrollButton } from './EnrollButton';
import { useAskWhenActive } from './useAskWhenActive';

/** Asks for the phone's own lock until it is passed. */
export function AppLockPanel({ onUnlock }: { onUnlock: () => void }) {
  const { chrome } = useTheme();
  const [error, setError] = useState('');
  const [enrolled, setEnrolled] = useState(true);

  const ask = useAskWhenActive(
    useCallback(async () => {
      setError('');
      try {
        if (await unlockWithDevice()) onUnlock();
        else setEnrolled((await appLockStatus()).enrolled);
      } catch (failure) {
        setError(errorMessage(failure, 'Could not unlock.'));
      }
    }, [onUnlock]),
  );

  return (
    <CoverLayer label="Marevo is locked" color={chrome} onBack={BackHandler.exitApp} testID="app-lock">
      <Card padding="lg">
        <Stack>
          <ThemedText variant="heading">Marevo is locked</ThemedText>
          <ThemedText>Unlock with this device's screen lock.</ThemedText>
          {error ? <AnswerAlert tone="alert">{error}</AnswerAlert> : null}
          <Button block onPress={ask} testID="app-lock-unlock">
            Unlock
          </Button>
          {/* If the phone has lost its screen lock, the user has to set one up again to get into the app. */}
          {!enrolled && <EnrollButton />}
        </Stack>
      </Card>
    </CoverLayer>
  );
}

import { links } from '@marevo/device';
import { Button } from '../../controls/buttons/Button';
import { CoverLayer } from '../../controls/dialogs/CoverLayer';
import { ThemedText } from '../../controls/text/ThemedText';
import { Stack } from '../../layout/Stack';
import { useTheme } from '../../theme/ThemeProvider';
import type { AndroidRelease } from './releaseManifest';

/** Covers the app until it has been updated; there is no way round it, not even Back. */
export function RequiredUpdate({ appName, release }: { appName: string; release: AndroidRelease }) {
  const title = `Update ${appName}`;
  return (
    <CoverLayer label={title} color={useTheme().surface}>
      <Stack>
        <ThemedText variant="title">{title}</ThemedText>
        <ThemedText>
          This version of {appName} is no longer supported. Download version {release.versionName}, then open the file
          to install it. Your account and data stay as they are.
        </ThemedText>
        <Button block size="lg" onPress={() => links.open(release.url)}>
          Download update
        </Button>
      </Stack>
    </CoverLayer>
  );
}

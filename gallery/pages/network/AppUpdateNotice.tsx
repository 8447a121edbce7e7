/*
 * Shows the update notice for a release manifest that the page itself answers. A press first
 * replaces the global `fetch` through `answerManifest` and then sets the state that mounts the
 * notice, so the answer is in place in time. The name of the case is the key, so another case
 * mounts a new notice.
 */
import { AppUpdateNotice, Button, installedAndroidVersion, RELEASE_HOSTS, releaseManifestUrl } from '@marevo/ui';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Sample } from '../../frame/Sample';

interface Notice {
  appName: string;
  minSupportedVersionCode?: number;
}

const NOTICES: Record<string, Notice> = {
  Optional: { appName: 'Marevo Merchants' },
  'Long name': { appName: 'Marevo Pick-up Points and Parcel Partners' },
  Required: { appName: 'Marevo Merchants', minSupportedVersionCode: 42 },
};

export const bare = true;

export function Page() {
  const [open, setOpen] = useState<{ name: string; notice: Notice }>();
  return (
    <View style={styles.window}>
      <Sample name="What the release host says" row>
        {Object.entries(NOTICES).map(([name, notice]) => (
          <Button
            key={name}
            variant="secondary"
            onPress={() => {
              answerManifest(notice);
              setOpen({ name, notice });
            }}
          >
            {name}
          </Button>
        ))}
      </Sample>
      {open && <AppUpdateNotice key={open.name} app="merchants" appName={open.notice.appName} enabled />}
    </View>
  );
}

/** Stands in for the release host. */
function answerManifest({ minSupportedVersionCode }: Notice): void {
  const url = `https://${RELEASE_HOSTS.merchants}/download/marevo.apk`;
  // Without a minimum, `minSupportedVersionCode` is undefined and JSON leaves it out. `Required`
  // sends 42, equal to the `versionCode`.
  const manifest = {
    app: 'merchants',
    package: installedAndroidVersion().package,
    android: { versionCode: 42, versionName: '4.2.0', url, minSupportedVersionCode },
  };
  // Only the exact manifest address is answered here. The rest goes to `realFetch` and not to the
  // current `fetch`, so repeated presses don't stack wrappers.
  globalThis.fetch = async (address, init) =>
    address === releaseManifestUrl('merchants') ? Response.json(manifest) : realFetch(address, init);
}

/**
 * Taken when the module loads, before a press can replace `fetch`. Read later, it could be the
 * replacement, which would then call itself.
 */
const realFetch = globalThis.fetch.bind(globalThis);

const styles = StyleSheet.create({ window: { flex: 1, padding: 16 } });

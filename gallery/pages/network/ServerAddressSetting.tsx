/*
 * Shows the server address setting after the app has been configured with one of three addresses,
 * or not at all. A press configures the address and then keeps it as the key of the setting.
 */
import { Button, configureServerAddress, ServerAddressSetting } from '@marevo/ui';
import { useState } from 'react';
import { Sample } from '../../frame/Sample';

const ADDRESSES = {
  'An address': 'https://api.marevo.test',
  'Not set': '',
  'A long address': 'https://server-in-the-back-room.warehouse-of-nakato-wholesale-traders.kampala.marevo.test:4010',
};

const store = {
  // Remembers nothing: a read gives null even after a save that succeeded.
  getItem: async () => null,
  async setItem(_: string, address: string) {
    if (address.includes('full')) throw new Error('The storage of this phone is full.');
  },
};

/** Save an address with "full" in it to see a failure. */
export function Page() {
  const [address, setAddress] = useState<string>();
  const configure = (next: string) => {
    void configureServerAddress(store, () => undefined, next);
    // A new key remounts the setting, so it starts afresh after the configuration. Pressing the
    // same button again leaves it mounted.
    setAddress(next);
  };
  return (
    <>
      <Sample name="The app's own address" row>
        {Object.entries(ADDRESSES).map(([name, next]) => (
          <Button key={name} size="sm" variant="secondary" onPress={() => configure(next)}>
            {name}
          </Button>
        ))}
      </Sample>
      <Sample name="The setting; nothing before the app has configured it">
        <ServerAddressSetting key={address} />
      </Sample>
    </>
  );
}

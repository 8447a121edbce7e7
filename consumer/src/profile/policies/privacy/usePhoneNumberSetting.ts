/*
 * Reads the phone number setting and saves a new value for it. A failed save goes to arrivedAnyway
 * along with a fresh read, so that a change whose answer got lost can still count as saved. The
 * settings that come out are then put on screen.
 */
import { showNow } from '@marevo/ui/client';
import { arrivedAnyway, isOutcomeUnclear, useOneAction } from '@marevo/ui/writes';
import { queryOptions, useQuery, useQueryClient } from '@tanstack/react-query';
import { getPrivacySettings, savePrivacySettings } from '../../../api/calls/privacy';
import { failureText } from '../../../api/serverMessage';

const settingsQuery = queryOptions({ queryKey: ['privacy-settings'], queryFn: getPrivacySettings, retry: false });

export function usePhoneNumberSetting() {
  const queries = useQueryClient();
  const read = useQuery(settingsQuery);
  const { busy, problem, run } = useOneAction(failureText);

  const save = (isShown: boolean) => {
    // Gives the settings if they hold the wanted value, else false. After a lost answer to hiding
    // the number, a read of false yields the settings.
    const find = async () => {
      const now = await getPrivacySettings();
      return now.show_delivery_partner_phone === isShown && now;
    };
    return savePrivacySettings({ showDeliveryPartnerPhone: isShown }).catch((error) =>
      arrivedAnyway(error, find, isOutcomeUnclear),
    );
  };

  const change = (isShown: boolean) =>
    void run('change', async () => {
      // If the save fails for good, neither this nor the refresh below runs.
      await showNow(queries, settingsQuery, await save(isShown));
      // Orders show the delivery partner with or without the number.
      void queries.invalidateQueries({ queryKey: ['delivery-partner'] });
    });

  return { read, busy, problem, change };
}

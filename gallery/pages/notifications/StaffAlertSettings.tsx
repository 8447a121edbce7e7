/*
 * Shows the alert settings with working functions, with a failing save and with a failing load.
 * `load` and `save` share `categories` at module level, so a saved change outlives a remount of
 * the page.
 */
import { type AlertCategory, StaffAlertSettings } from '@marevo/ui';
import { Sample } from '../../frame/Sample';

let categories: AlertCategory[] = [
  { category: 'orders', label: 'Orders of my customers', enabled: true, essential: true },
  { category: 'chats', label: 'Chats', enabled: true, essential: false },
  {
    category: 'offers',
    label: 'Offers of wholesalers in Kampala Central and Makindye that my customers may like',
    enabled: false,
    essential: false,
  },
];

const load = async () => categories;
const register = async () => undefined;
/**
 * The error has no message, so the component gets no text to show from it.
 */
const fail = async () => {
  throw new Error();
};
const save = async (change: Record<string, boolean>) => {
  await new Promise((resolve) => setTimeout(resolve, 300));
  // `??` lets false through: `{ chats: false }` turns chats off, where `||` would keep them on.
  // Categories missing from the change stay as they are.
  categories = categories.map((one) => ({ ...one, enabled: change[one.category] ?? one.enabled }));
  return categories;
};

export function Page() {
  return (
    <>
      <Sample name="Categories">
        <StaffAlertSettings load={load} save={save} register={register} />
      </Sample>
      <Sample name="Nothing can be saved">
        <StaffAlertSettings load={load} save={fail} register={register} />
      </Sample>
      <Sample name="Not loaded">
        <StaffAlertSettings load={fail} save={save} register={register} />
      </Sample>
    </>
  );
}

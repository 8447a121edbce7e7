import { type IconName, ListGroup, ListRow } from '@marevo/ui';
import type { MerchantPermission } from '../records/MerchantMe';
import { useMyCapabilities, useMyPermissions } from '../session/capabilities';
import { useMerchantNavigation } from './MerchantNavigation';

interface SectionLinkProps {
  /** A screen of the merchant's menus. */
  to: string;
  label: string;
  hint?: string;
  /** Members without this permission don't see the row. */
  perm?: MerchantPermission;
  icon?: IconName;
}

function useSectionRow({ to, label, hint, perm, icon }: SectionLinkProps) {
  const capabilities = useMyCapabilities();
  const permissions = useMyPermissions() ?? [];
  const { routeAllowed, open } = useMerchantNavigation();
  if ((perm && !permissions.includes(perm)) || !routeAllowed(to, capabilities)) return null;
  return (
    <ListRow
      title={label}
      subtitle={hint}
      icon={icon}
      accessibilityLabel={label}
      testID={`section-link-${to}`}
      onPress={() => open(to)}
    />
  );
}

/** A row that leads to another part of the merchant's tools, for those who may open it. It stands in a list. */
export const SectionRow = (props: SectionLinkProps) => useSectionRow(props);

/** Such a row in a list of its own. */
export function SectionLink(props: Omit<SectionLinkProps, 'icon'>) {
  const row = useSectionRow(props);
  return row && <ListGroup>{row}</ListGroup>;
}

import { NamedAreaPicker } from '@marevo/ui';
import { useQuery } from '@tanstack/react-query';
import { getAdministrativeUnits } from '../api/calls/areas';
import { isAssistedCommerce } from '../api/clientSession';

const DAY_MS = 86_400_000;

/** The districts of the country. They can't be read while an agent shops. */
export const useAssetAreas = () =>
  useQuery({
    queryKey: ['asset-administrative-units'],
    queryFn: getAdministrativeUnits,
    staleTime: DAY_MS,
    retry: false,
    enabled: !isAssistedCommerce(),
  });

interface AssetAreaPickerProps {
  value: string;
  onChange: (name: string) => void;
  disabled?: boolean;
  /** Left out, it is "District or city". */
  label?: string;
}

/** Asks for a district: chosen from the list, or typed if there is none. */
export function AssetAreaPicker(props: AssetAreaPickerProps) {
  const { data, isLoading, refetch } = useAssetAreas();
  const onRetry = isAssistedCommerce() ? undefined : refetch;
  return <NamedAreaPicker {...props} units={data?.units ?? []} loading={isLoading} onRetry={onRetry} />;
}

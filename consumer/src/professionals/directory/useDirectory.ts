import { useNetworkStatus } from '@marevo/ui';
import { useInfiniteQuery, useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { findProfessionals, type ProfessionalFilters, professionalQuery } from '../../api/calls/professionals';
import { listingProfessionalsQuery } from '../../motorsProperty/assetQueries';
import type { AssetVertical } from '../../records/assets/AssetListing';
import { taxonomyQuery } from '../professionalQueries';

interface DirectoryOpening {
  vertical: AssetVertical;
  /** The listing that the help is for. */
  listingId?: string;
  profession?: string;
  district?: string;
}

/** The search for professionals: what was chosen, and who was found. */
export function useDirectory({ vertical, listingId = '', profession, district = '' }: DirectoryOpening) {
  const { online } = useNetworkStatus();
  const [filters, setFilters] = useState<ProfessionalFilters>({
    vertical,
    listingId,
    profession,
    district,
    serviceAreaOnly: listingId !== '' || district !== '',
    available: true,
  });
  /** What is typed in the fields. It counts from the next search on. */
  const [typed, setTyped] = useState({ q: '', district });
  /** Counts the searches that should bring the list into view. */
  const [searches, setSearches] = useState(0);
  const [opened, setOpened] = useState(profession);
  const filter = (change: Partial<ProfessionalFilters>) => setFilters((now) => ({ ...now, ...change }));
  const chooseProfession = (code?: string) => filter({ profession: code, specialisation: undefined });
  if (opened !== profession) {
    setOpened(profession);
    chooseProfession(profession);
  }

  const found = useInfiniteQuery({
    queryKey: ['pro-directory', professionalQuery(filters)],
    queryFn: ({ pageParam }) => findProfessionals(professionalQuery(filters), pageParam),
    initialPageParam: 0,
    getNextPageParam: ({ hasMore, offset, professionals }) => (hasMore ? offset + professionals.length : undefined),
    enabled: online,
  });
  const context = useQuery({ ...listingProfessionalsQuery(listingId), enabled: listingId !== '' });

  return {
    online,
    filters,
    filter,
    chooseProfession,
    /** Chooses the profession for a need, and brings the list into view: the user wants to see who can help. */
    chooseNeed: (code: string) => {
      chooseProfession(code);
      setSearches(searches + 1);
    },
    typed,
    setTyped,
    search: () => {
      filter({ q: typed.q.trim(), district: typed.district.trim() });
      setSearches(searches + 1);
    },
    searches,
    found,
    first: found.data?.pages[0],
    context,
    taxonomy: useQuery(taxonomyQuery(vertical)),
  };
}

export type Directory = ReturnType<typeof useDirectory>;

import { useOneAction } from '@marevo/ui/writes';
import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { getAssetLead } from '../../api/calls/assetLeads';
import { useLiveQuery } from '../useLiveQuery';
import { type LeadHistory, readLead, withEarlierPage } from './leadHistory';

/** A conversation about a listing, kept fresh, and read back a page at a time. */
export function useLead(leadId: string) {
  const queries = useQueryClient();
  const queryKey = ['asset-lead-live', leadId];
  const lead = useLiveQuery({
    queryKey,
    queryFn: ({ client, queryKey: key }) => readLead(leadId, () => client.getQueryData<LeadHistory>(key)),
  });
  const { busy, run } = useOneAction();
  const [problem, setProblem] = useState<unknown>();

  const loadEarlier = () =>
    void run('earlier', async () => {
      const cursor = queries.getQueryData<LeadHistory>(queryKey)?.olderCursor;
      if (!cursor) return;
      setProblem(undefined);
      const page = await getAssetLead(leadId, cursor).catch(setProblem);
      if (page) queries.setQueryData<LeadHistory>(queryKey, (now) => now && withEarlierPage(now, page));
    });

  return { lead, earlier: { load: loadEarlier, busy, problem } };
}

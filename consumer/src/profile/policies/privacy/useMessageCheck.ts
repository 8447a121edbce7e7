import { errorMessage } from '@marevo/ui';
import { useOneAction } from '@marevo/ui/writes';
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useRef, useState } from 'react';
import { checkMessage, listSuspiciousReports, reportSuspiciousMessage } from '../../../api/calls/privacy';
import type { MessageCheck } from '../../../records/account/privacySecurity';
import { contentKey } from '../../../shared/contentKey';

const REPORTS_KEY = ['suspicious-reports'];

/** What is known of the message as it stands. Each change of its text clears this. */
interface Result {
  check?: MessageCheck;
  checkProblem?: string;
  /** What the office says to a report. */
  confirmation?: string;
  reportProblem?: string;
}

export function useMessageCheck() {
  const queries = useQueryClient();
  const { data } = useQuery({ queryKey: REPORTS_KEY, queryFn: listSuspiciousReports, retry: false });
  const [content, setContent] = useState('');
  const [sender, setSender] = useState('');
  const [result, setResult] = useState<Result>({});
  const { running, run } = useOneAction();
  const latest = useRef(content);

  const change = (text: string) => {
    latest.current = text;
    setContent(text);
    setResult({});
  };
  /** Drops an answer about a text that the customer has changed since. */
  const learn = (news: Result) => latest.current === content && setResult((known) => ({ ...known, ...news }));

  const sendCheck = () =>
    void run('check', async () => {
      setResult({});
      try {
        learn({ check: await checkMessage(content) });
      } catch (error) {
        learn({ checkProblem: errorMessage(error, 'Could not check the message. Try again.') });
      }
    });
  const sendReport = () =>
    void run('report', async () => {
      learn({ reportProblem: undefined });
      // A second try sends the same id, so that the office gets one report.
      const clientRequestId = `scr-${contentKey(content, sender)}`;
      try {
        const { message } = await reportSuspiciousMessage({ content, ...(sender && { sender }), clientRequestId });
        learn({ confirmation: message });
      } catch (error) {
        learn({ reportProblem: errorMessage(error, 'Could not send the report. Try again.') });
      }
      void queries.invalidateQueries({ queryKey: REPORTS_KEY });
    });

  return {
    content,
    change,
    sender,
    setSender,
    ...result,
    running,
    sendCheck,
    sendReport,
    reports: data?.reports ?? [],
  };
}

export type MessageCheckState = ReturnType<typeof useMessageCheck>;

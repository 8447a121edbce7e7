import { useCallback, useEffect, useRef, useState } from 'react';
import { messageOf } from '../account/messageOf';
import { onboardingApi } from '../account/onboarding/onboardingApi';
import type { PartnerApplication } from '../account/onboarding/partnerApplication';
import { InlineAlert } from '../controls/cards/InlineAlert';
import { Skeleton } from '../states/Skeleton';
import { ApplicationCard } from './card/ApplicationCard';

/** One application of the signed-in person, by its id. */
export const PartnerApplicationEditor = ({ applicationId }: { applicationId: string }) => (
  <Editor key={applicationId} applicationId={applicationId} />
);

function Editor({ applicationId }: { applicationId: string }) {
  const [application, setApplication] = useState<PartnerApplication>();
  const [problem, setProblem] = useState<string>();
  const newest = useRef(0);

  const read = useCallback(async () => {
    newest.current += 1;
    const request = newest.current;
    setProblem(undefined);
    const show = (found: PartnerApplication | undefined, text?: string) => {
      if (newest.current !== request) return;
      if (found) setApplication(found);
      setProblem(text);
    };
    try {
      const found = (await onboardingApi.mine()).find((one) => one.applicationId === applicationId);
      show(found, found ? undefined : 'This application is no longer available.');
    } catch (error) {
      show(undefined, messageOf(error));
    }
  }, [applicationId]);

  useEffect(() => {
    void read();
    return () => {
      newest.current += 1;
    };
  }, [read]);

  const again = { label: 'Try again', onPress: () => void read() };
  return (
    <>
      {problem && (
        <InlineAlert tone="alert" action={again}>
          {problem}
        </InlineAlert>
      )}
      {!application && !problem && <Skeleton height={140} />}
      {application && <ApplicationCard application={application} onChange={setApplication} onCheck={read} />}
    </>
  );
}

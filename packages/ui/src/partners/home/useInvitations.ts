import { useRef, useState } from 'react';
import { messageOf } from '../../account/messageOf';
import type { CompanyInvitation } from '../../account/onboarding/companyInvitation';
import { arrivedAnyway } from '../../writes/answers/arrivedAnyway';

interface InvitationCalls {
  read: () => Promise<CompanyInvitation[]>;
  respond: (memberId: string, accept: boolean) => Promise<unknown>;
}

export type Invitations = ReturnType<typeof useInvitations>;

/** The companies that ask the signed-in person to work for them. The home runs what is done here as its own actions. */
export function useInvitations({ read: readList, respond }: InvitationCalls) {
  const [list, setList] = useState<CompanyInvitation[]>([]);
  const [failure, setFailure] = useState<string>();
  const isRead = useRef(false);

  /** Never fails, since the applications are shown even without the invitations. */
  const read = async () => {
    try {
      setList(await readList());
      isRead.current = true;
      setFailure(undefined);
    } catch (error) {
      setFailure(messageOf(error));
    }
  };

  const answer = async (memberId: string, accept: boolean) => {
    const isOne = (one: CompanyInvitation) => one.memberId === memberId;
    // An invitation that was answered is gone from the list.
    const isAnswered = async () => !(await readList()).some(isOne);
    await respond(memberId, accept).catch((error) => arrivedAnyway(error, isAnswered));
    setList((left) => left.filter((one) => !isOne(one)));
  };

  return {
    list,
    /** Why the last read failed. */
    failure,
    read,
    /** For homes that read the invitations only once. */
    readOnce: async () => {
      if (!isRead.current) await read();
    },
    answer,
  };
}

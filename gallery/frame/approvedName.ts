import type { requestAs } from './openSandboxWorld';

interface Application {
  status: string;
  data: Record<string, string | undefined>;
}

/** The name of the applicant who was let into an app; "you" for somebody whom a company has invited. */
export async function approvedName(request: ReturnType<typeof requestAs>, app: string): Promise<string> {
  const applications = (await request(`/auth/marevo/applications?app=${app}`)) as Application[];
  const { tradingName, registeredName, legalName, fullName } =
    applications.filter(({ status }) => status === 'APPROVED').at(-1)?.data ?? {};
  return tradingName || registeredName || legalName || fullName || 'you';
}

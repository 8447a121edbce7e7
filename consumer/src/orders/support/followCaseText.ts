import { isAssistedCommerce } from '../../api/clientSession';
import { SUPPORT_COPY } from '../../texts/supportTexts';

/** Where the answers to a support case are read. Agents can't open the customer's cases. */
export const followCaseText = (): string =>
  isAssistedCommerce() ? SUPPORT_COPY.followCaseAssisted : SUPPORT_COPY.followCase;

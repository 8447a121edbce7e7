import { MerchantReturn } from './MerchantReturn';
import { PersonalReturn } from './PersonalReturn';
import type { StatusProps } from './StatusProps';

/** Where a return stands, and what the customer can do about it. */
export const ReturnStatus = (props: StatusProps & { parts: boolean }) =>
  props.r.personal_sale ? <PersonalReturn {...props} /> : <MerchantReturn {...props} />;

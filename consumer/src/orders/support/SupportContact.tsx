interface SupportContactProps {
  orderId?: string;
  buttonLabel?: string;
  /** Offers the usual reasons for help with an order. */
  quickOrderHelp?: boolean;
  onOpenCase?: (caseId: string) => void;
}

/** The way to customer support, folded into one button at first. */
export const SupportContact = (_: SupportContactProps) => null;

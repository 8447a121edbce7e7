interface DestinationChoiceSectionProps {
  orderId: string;
}

/** Where a parcel that waits at a pickup point may go instead. */
export const DestinationChoiceSection = (_: DestinationChoiceSectionProps) => null;

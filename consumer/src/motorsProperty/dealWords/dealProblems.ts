const OTHER_PROBLEMS = [
  ['FAILED_COMPLETION', 'Problem with payment or completion'],
  ['FRAUD_REPORT', 'Possible fraud'],
  ['DEAL_DISPUTE', 'Another problem'],
] as const;

/** What can be reported about the sale of a vehicle, in the order in which it is offered. */
export const motorProblems = [
  ['HANDOVER', 'I have not received the vehicle'],
  ['OWNERSHIP_DISPUTE', 'Problem with ownership or documents'],
  ['VEHICLE_CONDITION', 'Vehicle condition is not as agreed'],
  ...OTHER_PROBLEMS,
] as const;

export const propertyProblems = [
  ['HANDOVER', 'I have not received the property or possession'],
  ['OWNERSHIP_DISPUTE', 'Problem with ownership or a claim on the property'],
  ['PROPERTY_DOCUMENTATION', 'Problem with property or transfer documents'],
  ...OTHER_PROBLEMS,
] as const;

/** A list of choices after a tap on one of them. */
export const toggled = <Choice>(chosen: readonly Choice[], choice: Choice): Choice[] =>
  chosen.includes(choice) ? chosen.filter((one) => one !== choice) : [...chosen, choice];

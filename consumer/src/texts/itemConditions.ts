/** In what state people sell things. */
export const ITEM_CONDITION_LABEL: Record<string, string> = {
  NEW: 'New',
  USED: 'Used',
  REFURBISHED: 'Refurbished',
  OPEN_BOX: 'Open box',
};

/** In the order in which they are offered. */
export const ITEM_CONDITIONS = Object.keys(ITEM_CONDITION_LABEL);

/** In what state vehicle parts are sold. */
export const PART_CONDITIONS: Record<string, string> = {
  NEW: 'New',
  USED: 'Used',
  REFURBISHED: 'Repaired / renewed',
  OPEN_BOX: 'Box opened',
};

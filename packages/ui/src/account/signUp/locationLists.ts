export interface Region {
  /** The region's code. */
  region: string;
  name: string;
}

/** A district or a city. */
export interface AdministrativeUnit {
  unitId: string;
  /** The code of the region that it lies in. */
  region: string;
  name: string;
  /** "CITY", or another word for a district. */
  type: string;
}

export interface LocationLists {
  regions: Region[];
  units: AdministrativeUnit[];
}

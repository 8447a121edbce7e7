import type { SelectOption } from '../../controls/inputs/selectOption';

/** What the partner forms offer to choose from. Lists are shown in the order given. */
export interface ApplicationFormOptions extends PlaceOptions {
  businessTypes: SelectOption[];
  merchantTypes?: SelectOption[] | null;
  /** Categories by name alone, while the server has no `businessCategories`. */
  categories?: { id: string; name: string }[] | null;
  businessCategories?: BusinessCategoryNode[] | null;
  payoutArrangements?: SelectOption[] | null;
  merchantContactModes?: SelectOption[] | null;
  facilityTypes: SelectOption[];
  stationTypes: SelectOption[];
  vehicleTypes: SelectOption[];
  /** By vehicle type. */
  vehicleMakeModels: Record<string, SelectOption[] | null>;
  serviceScopes?: SelectOption[] | null;
  /** Here and below: only for the registration of a merchant. */
  merchantRegistrationCatalogue?: RegistrationCatalogue;
  merchantPayoutMethods?: SelectOption[] | null;
}

export interface PlaceOptions {
  countries: { id: string; name: string }[];
  /** `merchantSupported` is false where merchants cannot register yet. */
  cities: { id: string; name: string; countryId: string; merchantSupported?: boolean }[];
  wards: { id: string; name: string; cityId: string }[];
}

interface PicturedCategory {
  id: string;
  name: string;
  image_url?: string | null;
  image_fallback_url?: string | null;
}

/** A category that a merchant may sell in. */
export interface BusinessCategoryNode extends PicturedCategory {
  /** The marketplace that it belongs to, such as "GOODS" or "MOTORS". */
  vertical: string;
  /** What the category asks of the merchant, in a sentence. */
  requirement?: string | null;
}

export interface RegistrationCatalogue {
  roots: RegistrationRoot[];
  details: RegistrationDetail[];
}

export interface RegistrationRoot extends BusinessCategoryNode {
  b2c: boolean;
  b2b: boolean;
  specialistActivities?: string[] | null;
}

/** A finer category; `parentId` is its root or another detail. */
export interface RegistrationDetail extends PicturedCategory {
  rootId: string;
  parentId: string;
  b2c: boolean;
  specialistActivities?: string[] | null;
}

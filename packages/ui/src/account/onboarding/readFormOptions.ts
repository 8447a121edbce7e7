import type { ApplicationFormOptions } from './applicationFormOptions';

/** The choices of the partner forms, with an empty list wherever the server names none. */
export function readFormOptions(told: ApplicationFormOptions): ApplicationFormOptions {
  const catalogue = told.merchantRegistrationCatalogue;
  return {
    ...told,
    countries: told.countries ?? [],
    cities: told.cities ?? [],
    wards: told.wards ?? [],
    businessTypes: told.businessTypes ?? [],
    facilityTypes: told.facilityTypes ?? [],
    stationTypes: told.stationTypes ?? [],
    vehicleTypes: told.vehicleTypes ?? [],
    vehicleMakeModels: told.vehicleMakeModels ?? {},
    merchantRegistrationCatalogue: catalogue && { roots: catalogue.roots ?? [], details: catalogue.details ?? [] },
  };
}

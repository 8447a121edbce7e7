import type { ApplicationFormOptions } from '../../account/onboarding/applicationFormOptions';
import type { PartnerApplication } from '../../account/onboarding/partnerApplication';

export function partnerApplication(fields: Partial<PartnerApplication> = {}): PartnerApplication {
  return {
    applicationId: 'application-1',
    kind: 'MERCHANT_COMPANY',
    status: 'DRAFT',
    version: 1,
    data: {},
    documents: [],
    requiredDocuments: [],
    missingFields: [],
    contacts: { email: null, whatsapp: null },
    ...fields,
  };
}

const root = (id: string, fields = {}) => ({ id, name: id, vertical: 'GOODS', b2c: true, b2b: false, ...fields });

export function formOptions(fields: Partial<ApplicationFormOptions> = {}): ApplicationFormOptions {
  return {
    countries: [{ id: 'ug', name: 'Uganda' }],
    cities: [
      { id: 'kampala', name: 'Kampala', countryId: 'ug' },
      { id: 'kasese', name: 'Kasese', countryId: 'ug', merchantSupported: false },
    ],
    wards: [
      { id: 'ntinda', name: 'Ntinda', cityId: 'kampala' },
      { id: 'bukoto', name: 'Bukoto', cityId: 'kampala' },
      { id: 'nyamwamba', name: 'Nyamwamba', cityId: 'kasese' },
    ],
    businessTypes: [
      { value: 'LIMITED', label: 'Limited company' },
      { value: 'OTHER', label: 'Other' },
    ],
    facilityTypes: [{ value: 'PUDO', label: 'Pickup point' }],
    stationTypes: [{ value: 'SHOP', label: 'Shop' }],
    vehicleTypes: [{ value: 'VAN', label: 'Van' }],
    vehicleMakeModels: {},
    merchantPayoutMethods: [{ value: 'AIRTEL', label: 'Airtel Money' }],
    merchantRegistrationCatalogue: {
      roots: [root('food'), root('tools', { specialistActivities: ['BUILD'] })],
      details: [
        { id: 'saws', name: 'Saws', rootId: 'tools', parentId: 'tools', b2c: true, specialistActivities: ['BUILD'] },
        { id: 'blades', name: 'Blades', rootId: 'tools', parentId: 'saws', b2c: true, specialistActivities: ['BUILD'] },
      ],
    },
    ...fields,
  };
}

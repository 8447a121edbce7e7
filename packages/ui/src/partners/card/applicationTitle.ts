import type { PartnerApplication } from '../../account/onboarding/partnerApplication';

export function applicationTitle({ kind, data, deliveryCompany, facilityCompany }: PartnerApplication): string {
  switch (kind) {
    case 'DELIVERY_COMPANY':
      return deliveryCompany?.changeForOrganizationId ? 'Add or change vehicles' : companyTitle(data.ownershipType);
    case 'PUDO_COMPANY':
      return facilityCompany?.addFacilitiesToOrganizationId ? 'Add PUDO stations' : companyTitle(data.ownershipType);
    case 'MERCHANT_COMPANY':
      return companyTitle(data.ownershipType);
    case 'PUDO_OPERATOR':
      return 'Your PUDO application';
    default:
      return 'Your application';
  }
}

const companyTitle = (ownershipType: unknown) =>
  `${ownershipType === 'INDIVIDUAL' ? 'Individual' : 'Business'} application`;

import type { BusinessPermission } from './BusinessPermission';
import type { OfBusiness } from './marketplace';

/** Who works for a business, and how it is organised. */
export interface BusinessManagementRecord extends OfBusiness {
  /** Of the member who reads it. */
  permissions: BusinessPermission[];
  staff: BusinessStaffMember[];
  units: BusinessUnit[];
  /** The duties that can be given, in the order in which they are offered. */
  tasks: DutyOption[];
  /** Where a location can be. */
  districts: { id: string; name: string; region: string }[];
}

/** "ADMIN" also manages departments, projects and places. */
type BusinessRole = 'OWNER' | 'ADMIN' | 'MEMBER';

interface Assignments {
  departmentId: string | null;
  projectId: string | null;
  locationId: string | null;
}

export interface BusinessStaffMember extends Assignments {
  id: string;
  version: number;
  name: string;
  role: BusinessRole;
  /** "ACTIVE", "INVITED", "REVOKED" or "EXPIRED". */
  status: string;
  tasks: BusinessPermission[];
}

/** What one person is allowed to do, and where they belong. */
export interface StaffDuties extends Assignments {
  role: Exclude<BusinessRole, 'OWNER'>;
  tasks: BusinessPermission[];
}

export interface DutyOption {
  key: BusinessPermission;
  label: string;
}

export type BusinessUnitKind = 'DEPARTMENT' | 'PROJECT' | 'LOCATION';

export interface BusinessUnit {
  id: string;
  version: number;
  kind: BusinessUnitKind;
  name: string;
  /** False once it is closed. */
  active: boolean;
  /** The district or city of a location, and its name. */
  unitId?: string | null;
  district?: string | null;
  /** How to find a location. */
  address?: string | null;
}

export interface NewBusinessUnit {
  kind: BusinessUnitKind;
  name: string;
  /** Only for a location, as the address. */
  unitId?: string;
  address?: string;
}

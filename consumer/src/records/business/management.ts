import type { BusinessPermission } from './BusinessPermission';
import type { OfBusiness } from './marketplace';

/** Who works for a business, and how it is organised. */
export interface BusinessManagementRecord extends OfBusiness {
  /** The permissions of the member who reads this. */
  permissions: BusinessPermission[];
  staff: BusinessStaffMember[];
  units: BusinessUnit[];
  /** The duties that can be given, in the order in which they are offered. */
  tasks: DutyOption[];
  /** The districts in which a location can be. */
  districts: { id: string; name: string; region: string }[];
}

/** An "ADMIN" manages also departments, projects and places. */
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
  /** For a location, the id and name of its district or city. */
  unitId?: string | null;
  district?: string | null;
  /** For a location, how to find it. */
  address?: string | null;
}

export interface NewBusinessUnit {
  kind: BusinessUnitKind;
  name: string;
  /** Only for a location, like the address. */
  unitId?: string;
  address?: string;
}

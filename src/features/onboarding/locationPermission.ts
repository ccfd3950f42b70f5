import { permissions } from '../../platform/permissions';
import type { PermissionState } from '../../platform/permissions/contract';

export enum LocationPermission {
  GRANTED = 0,
  BLOCKED = 1,
  DENIED = 2,
  UNAVAILABLE = 3,
}

const known: { readonly [State in PermissionState]?: LocationPermission } = {
  granted: LocationPermission.GRANTED,
  blocked: LocationPermission.BLOCKED,
  denied: LocationPermission.DENIED,
};

const read = (state: PermissionState) => known[state] ?? LocationPermission.UNAVAILABLE;

export const getPermission = async (): Promise<LocationPermission> =>
  read(await permissions.check('location'));

/** Asks the customer, if the system still allows it. */
export const requestPermission = async (): Promise<LocationPermission> =>
  read(await permissions.request('location'));

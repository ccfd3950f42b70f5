export type PermissionName = 'location' | 'appTracking';

export type PermissionState = 'granted' | 'blocked' | 'denied' | 'limited' | 'unavailable';

export type Permissions = {
  /** Reads the state without asking the customer. */
  check(permission: PermissionName): Promise<PermissionState>;
  /** Asks the customer, if the system still allows it. */
  request(permission: PermissionName): Promise<PermissionState>;
  /** Opens the app's page in the system settings. */
  openSettings(): Promise<void>;
};

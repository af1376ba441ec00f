export type PermissionResult = 'granted' | 'denied' | 'never_ask_again';

export interface Position {
  latitude: number;
  longitude: number;
}

export interface PostalAddress {
  countryCode: string;
  locality: string;
  adminArea: string;
}

export interface PositionService {
  /** Whether the question for the permission covers the app. That of a browser stands beside the page. */
  readonly promptCoversApp: boolean;
  checkPermission(): Promise<boolean>;
  requestPermission(): Promise<PermissionResult>;
  /** One position fix, at most 5 s old. Rejects when none is had within the time limit. */
  getPosition(timeLimit?: number): Promise<Position>;
  /** The device's own address look-up; an empty list where the device has none. */
  reverseGeocode(position: Position): Promise<PostalAddress[]>;
}

export const POSITION_TIMEOUT_MS = 10_000;

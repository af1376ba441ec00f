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
  /**
   * True if the system's permission prompt covers the app. In browsers, the prompt is beside the
   * page.
   */
  readonly promptCoversApp: boolean;
  checkPermission(): Promise<boolean>;
  requestPermission(): Promise<PermissionResult>;
  /**
   * Resolves with a position that is at most 5 seconds old. Rejects after `timeLimit` milliseconds.
   */
  getPosition(timeLimit?: number): Promise<Position>;
  reverseGeocode(position: Position): Promise<PostalAddress[]>;
}

export const POSITION_TIMEOUT_MS = 10_000;

import type { PermissionResult } from '#/platform/position';

export { requestCameraPermission } from './permission';
export type CameraPermission = PermissionResult;

export interface ScannedCard {
  cardNumber: string;
  expiryMonth: number;
  expiryYear: number;
  cardholderName: string;
  cvv: string;
}

/** Reads payment cards with the camera. Screens hide their camera icon where there is none. */
export interface CardScanner {
  readonly isAvailable: boolean;
  preload(): void;
  scan(): Promise<ScannedCard>;
}

let scanner: CardScanner = {
  isAvailable: false,
  preload: () => undefined,
  scan: () => Promise.reject(new Error('This device has no card scanner')),
};

export const cardScanner = (): CardScanner => scanner;

export const setCardScanner = (next: CardScanner): void => {
  scanner = next;
};

import type { PermissionResult } from '#/platform/position';

export const requestCameraPermission = async (): Promise<PermissionResult> => {
  const { Camera } = await import('expo-camera');
  const { granted, canAskAgain } = await Camera.requestCameraPermissionsAsync();
  return granted ? 'granted' : canAskAgain ? 'denied' : 'never_ask_again';
};

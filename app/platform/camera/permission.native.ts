import type { CameraPermission } from '.';

export const requestCameraPermission = async (): Promise<CameraPermission> => {
  const { Camera } = await import('expo-camera');
  const { granted, canAskAgain } = await Camera.requestCameraPermissionsAsync();
  return granted ? 'granted' : canAskAgain ? 'denied' : 'never_ask_again';
};

import type { PermissionResult } from '#/platform/position';

export const requestCameraPermission = async (): Promise<PermissionResult> => {
  try {
    const stream = await navigator.mediaDevices.getUserMedia({ video: true });
    stream.getTracks().forEach((track) => track.stop());
    return 'granted';
  } catch {
    return 'denied';
  }
};

import type { CameraPermission } from '.';

export const requestCameraPermission = async (): Promise<CameraPermission> => {
  try {
    const stream = await navigator.mediaDevices.getUserMedia({ video: true });
    stream.getTracks().forEach((track) => track.stop());
    return 'granted';
  } catch {
    return 'denied';
  }
};

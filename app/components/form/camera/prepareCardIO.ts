import { showMessage } from '#/config/showMessage';
import TranslateManager from '#/config/TranslateManager';
import { requestCameraPermission } from '#/platform/camera';
import { openSettings } from '#/platform/open-url';

let isPermissionBlocked = false;

/**
 * Calls `onReady` if the app may use the camera, and shows a message otherwise. After the user has
 * denied access for good, the next call opens the system settings.
 */
export const prepareCardIO = async (onReady: () => void): Promise<void> => {
  const permission = await requestCameraPermission();
  if (permission === 'granted') {
    onReady();
  } else if (isPermissionBlocked) {
    void openSettings();
  } else {
    isPermissionBlocked = permission === 'never_ask_again';
    void showMessage(
      TranslateManager.get('NATIVE_CAMERA_PERMISSION_TITLE'),
      TranslateManager.get('NATIVE_CAMERA_REFUSED'),
    );
  }
};

import { showMessage } from '#/config/showMessage';
import TranslateManager from '#/config/TranslateManager';
import { requestCameraPermission } from '#/platform/camera';
import { openSettings } from '#/platform/open-url';

let isPermissionBlocked = false;

/**
 * Calls back once the camera may be used, and says why it is not. After a person has refused for good, further
 * tries open the app's page of the system settings.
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

import { openSettings } from '#/platform/open-address';
import { cardScanner, requestCameraPermission, type ScannedCard } from '#/platform/camera';

let isNeverAskedAgain = false;

/**
 * Calls back once the camera may be used. After a person has refused for good, further tries open the app's page of
 * the system settings.
 */
export const prepareCardIO = async (onReady: () => void): Promise<void> => {
  const permission = await requestCameraPermission();
  if (permission === 'granted') {
    onReady();
  } else if (isNeverAskedAgain) {
    void openSettings();
  } else {
    isNeverAskedAgain = permission === 'never_ask_again';
  }
};

/** "MM-YY" of a scanned card, or nothing when the scanner could not read it. */
export const getScannedExpiry = ({ expiryMonth, expiryYear }: ScannedCard): string | undefined =>
  expiryMonth && expiryYear
    ? `${String(expiryMonth).padStart(2, '0')}-${String(expiryYear).slice(2)}`
    : undefined;

/** Reads a card with the camera. A scan that is refused, given up or failed changes nothing. */
export const scanCard = (onCard: (card: ScannedCard) => void): Promise<void> =>
  prepareCardIO(
    () =>
      void cardScanner()
        .scan()
        .then(onCard, () => undefined),
  );

/*
 * Opens the passport and visa screens, either as a modal or pushed onto an existing stack. The
 * details modals open at once, while the scanners go through prepareCardIO and open only if the
 * camera may be used. Scan results come back through the callbacks in passProps, not through the
 * returned promises.
 */
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import { backNavigationButton, closeNavigationButton } from '#/config/tabs';
import { colors } from '#/config/theme';
import type { ScannedPassport } from '#/models/documents/passportReader';
import type { ScannedVisa } from '#/models/documents/visaReader';

import { prepareCardIO } from './prepareCardIO';

export interface PassportScan {
  onPassportScanSuccess: (passport: ScannedPassport) => void;
  onPassportScanFailure?: () => void;
  onFillOutFormManuallyPress?: () => void;
}

export interface VisaScan {
  onVisaScanSuccess: (visa: ScannedVisa) => void;
  onVisaScanFailure?: () => void;
  pageType: 'checkin' | 'profile';
}

/**
 * Spread after the shared button definitions, so that this colour replaces any they have.
 */
const blueButton = { color: colors.QV_BRAND_BLUE };
const closeButton = { rightButtons: [{ ...closeNavigationButton, ...blueButton }] };
/**
 * For pushed scanners: back on the left returns to the screen below, and close stays on the right.
 * Scanners opened as a modal get only the close button.
 */
const scannerTopBar = {
  topBarColor: colors.WHITE,
  navigatorButtons: { leftButtons: [{ ...backNavigationButton, ...blueButton }], ...closeButton },
};

export const openPassportScannerDetailsModal = (
  passProps: PassportScan & { onNavigateToPassportScanner?: () => void },
): void =>
  void NavigationService.showModal({
    screen: ScreenNames.MY_TRIPS_CHECK_IN_PASSENGER_INFO_PASSPORT_SCANNER_DETAILS,
    passProps: { ...passProps },
    topBarColor: colors.QV_LIGHT_BLUE_ULTRA,
    navigatorButtons: closeButton,
  });

export const openVisaScannerDetailsModal = (passProps: VisaScan): void =>
  void NavigationService.showModal({
    screen: ScreenNames.MY_TRIPS_CHECK_IN_PASSENGER_INFO_VISA_SCANNER_DETAILS,
    passProps: { ...passProps },
    topBarColor: colors.QV_LIGHT_BLUE_ULTRA,
    navigatorButtons: closeButton,
  });

/**
 * Starts a modal of its own, so unlike the navigate functions it needs no componentId.
 */
export const openPassportScannerRequestingPermissions = (passProps: PassportScan): Promise<void> =>
  prepareCardIO(
    () =>
      void NavigationService.showModal({
        screen: ScreenNames.PASSPORT_SCANNER,
        passProps: { ...passProps },
        topBarColor: colors.WHITE,
        navigatorButtons: closeButton,
      }),
  );

/**
 * The componentId must belong to a screen whose stack can take the pushed scanner. If access is
 * refused nothing is pushed, yet the promise still resolves.
 */
export const navigateToPassportScannerRequestingPermissions = (
  componentId: string,
  passProps: PassportScan,
): Promise<void> =>
  prepareCardIO(
    () =>
      void NavigationService.push(componentId, {
        screen: ScreenNames.PASSPORT_SCANNER,
        passProps,
        ...scannerTopBar,
      }),
  );

export const navigateToVisaScannerRequestingPermissions = (
  componentId: string,
  passProps: VisaScan,
): Promise<void> =>
  prepareCardIO(
    () =>
      void NavigationService.push(componentId, {
        screen: ScreenNames.VISA_SCANNER,
        passProps,
        ...scannerTopBar,
      }),
  );

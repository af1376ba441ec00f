import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';

/** `onAdded` is told the code of a trip once the form for it has closed. */
export const openAddTrip = (onAdded?: (pnrCode: string) => void): Promise<string> =>
  NavigationService.showModal({ screen: ScreenNames.ADD_PNR, passProps: { onAdded } });

import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';

export const openAddTrip = (): Promise<string> =>
  NavigationService.showModal({ screen: ScreenNames.ADD_PNR });

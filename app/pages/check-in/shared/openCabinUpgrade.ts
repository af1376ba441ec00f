import { isManageBooking } from '#/config/flowTypes';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import { colors } from '#/config/theme';
import { startBusyTask } from '#/flows/engine/busyScreens';
import { getStepCart } from '#/flows/stepCart';
import upgradeFlow from '#/flows/upgradeFlow';
import { Navigation } from '#/platform/navigation';
import type { AppThunk } from '#/store/asyncActions';
import { restrictDispatch } from '#/store/restrictDispatch';
import type { StepPropsOf } from '#/flows/engine/FlowPassProps';

import { reloadManageBookingCart } from './manageBookingCart';
import { reloadCheckInCart } from './checkInCart';

declare module '#/flows/engine/FlowPassProps' {
  interface FlowPassProps {
    travelerIds?: readonly string[];
    onUpgradeSuccess?: () => void;
  }
}

type Props = StepPropsOf<'MY_TRIPS_UPGRADE'>;

interface Options {
  travelerIds?: readonly string[];
  onPurchased?: () => void;
}

export const openCabinUpgrade =
  (props: Props, { travelerIds, onPurchased }: Options): AppThunk =>
  (dispatch, getState) => {
    const { componentId, flowObject, pnrCode, legCode } = props;
    if (!isManageBooking(flowObject)) {
      // In check-in, the upgrade has its own cart. In manage booking, it uses the cart of the trip.
      const before = getStepCart(getState(), props);
      const dispatchWhileOpen = restrictDispatch(dispatch, {
        isCurrent: () => Navigation.isOpen(componentId),
      });
      const continueCheckIn = () => {
        const endBusyTask = startBusyTask(componentId);
        void dispatchWhileOpen(
          reloadCheckInCart({ flowObject, pnrCode, legCode, travelerIds, before }),
        ).finally(endBusyTask);
      };
      const onUpgradeSuccess = travelerIds && continueCheckIn;
      void upgradeFlow.next({ props }, { pnrCode, legCode, travelerIds, onUpgradeSuccess });
      return;
    }
    const onUpgradeSuccess = () => {
      dispatch(reloadManageBookingCart({ componentId, flowObject, pnrCode, legCode }));
      onPurchased?.();
    };
    void NavigationService.showModal({
      screen: ScreenNames.MY_TRIPS_CHECK_IN_CABIN_UPGRADE_UPSELL_SELECTION,
      topBarColor: colors.ALTIVA_UPGRADE,
      passProps: { pnrCode, legCode, onUpgradeSuccess },
    });
  };

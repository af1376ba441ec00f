import { isManageBooking } from '#/config/flowTypes';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import { colors } from '#/config/theme';
import { startBusyTask } from '#/flows/engine/busyScreens';
import { getStepCart } from '#/flows/stepCart';
import upgradeFlow from '#/flows/upgradeFlow';
import { Navigation } from '#/platform/navigation';
import type { AppThunk } from '#/store/asyncActions';
import { cancelUnless } from '#/store/cancellation';
import type { StepPropsOf } from '#/flows/engine/FlowPassProps';

import { reloadManageBookingCart } from './manageBookingCart';
import { reloadCheckInCart } from './checkInCart';

declare module '#/flows/engine/FlowPassProps' {
  interface FlowPassProps {
    /** Those who can move to the front, where not everybody checks in. */
    travelerIds?: readonly string[];
    /** Tells the check-in over which a better cabin was sold. It goes on afterwards. */
    onUpgradeSuccess?: () => void;
  }
}

type Props = StepPropsOf<'MY_TRIPS_UPGRADE'>;

interface Options {
  /** Those who are being seated. */
  travelerIds?: readonly string[];
  onPurchased?: () => void;
}

/** Sells the cabin at the front over the step that somebody is at. A managed booking keeps its own cart. */
export const openCabinUpgrade =
  (props: Props, { travelerIds, onPurchased }: Options): AppThunk =>
  (dispatch, getState) => {
    const { componentId, flowObject, pnrCode, legCode } = props;
    if (!isManageBooking(flowObject)) {
      // The upgrade is bought with a cart of its own.
      const before = getStepCart(getState(), props);
      const whileOpen = cancelUnless(dispatch, () => Navigation.isOpen(componentId));
      const goOn = () =>
        void whileOpen(
          reloadCheckInCart({ flowObject, pnrCode, legCode, travelerIds, before }),
        ).finally(startBusyTask(componentId));
      // Where nobody has begun to choose, check-in begins afterwards.
      const onUpgradeSuccess = travelerIds && goOn;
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

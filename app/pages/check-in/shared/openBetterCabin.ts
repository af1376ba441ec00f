import { isManageBooking } from '#/config/flowTypes';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import { colors } from '#/config/theme';
import upgradeFlow from '#/flows/upgradeFlow';
import type { AppThunk } from '#/store/asyncActions';
import type { StepPropsOf } from '#/flows/engine/FlowPassProps';

import { openManagedCart } from './openManagedCart';

declare module '#/flows/engine/FlowPassProps' {
  interface FlowPassProps {
    /** Those who can move to the front, where not everybody checks in. */
    travelerIds?: readonly string[];
  }
}

type Props = StepPropsOf<'MY_TRIPS_UPGRADE'>;

interface Options {
  travelerIds?: readonly string[];
  onBought?: () => void;
}

/** Sells the cabin at the front over the step that somebody is at. A managed booking keeps its own cart. */
export const openBetterCabin =
  (props: Props, { travelerIds, onBought }: Options): AppThunk =>
  (dispatch) => {
    const { flowObject, pnrCode, legCode } = props;
    if (!isManageBooking(flowObject)) {
      void upgradeFlow.next({ props }, { pnrCode, legCode, travelerIds });
      return;
    }
    const onUpgradeSuccess = () => {
      void dispatch(openManagedCart({ flowObject, pnrCode, legCode, isOutdated: true }));
      onBought?.();
    };
    void NavigationService.showModal({
      screen: ScreenNames.MY_TRIPS_CHECK_IN_CABIN_UPGRADE_UPSELL_SELECTION,
      topBarColor: colors.ALTIVA_UPGRADE,
      passProps: { pnrCode, legCode, onUpgradeSuccess },
    });
  };

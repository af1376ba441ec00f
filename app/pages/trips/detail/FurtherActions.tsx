import { useDispatch } from 'react-redux';

import Card from '#/components/layout/card/Card';
import { softShadow } from '#/components/layout/card/softShadow';
import { useTranslations } from '#/components/text';
import { DetailRow } from '#/components/trip/DetailRow';
import { useFlightChange } from '#/components/trip/flight-change/useFlightChange';
import { useCallAirlineAction } from '#/components/trip/useCallAirlineAction';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import specialServicesFlow from '#/flows/specialServicesFlow';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import { canAddDetails, canChangeFlight, getUnusableFlights } from '#/models/trips/legOptions';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import { useScreenId } from '#/platform/navigation';
import type { AppDispatch } from '#/store/asyncActions';
import { TrackingActions } from '#/store/tracking/TrackingActions';

interface Props {
  pnr: PNRUIModel;
  leg: BookedLegUIModel;
}

export const FurtherActions = ({ pnr, leg }: Props) => {
  const t = useTranslations();
  const dispatch = useDispatch<AppDispatch>();
  const componentId = useScreenId();
  const { pnrCode } = pnr;
  const { changeFlight, confirmDialog } = useFlightChange(pnr);
  const callAction = useCallAirlineAction();
  const { legCode, departureAirportCode, arrivalAirportCode } = leg;

  const openBaggage = () => {
    const route = `${departureAirportCode}|${arrivalAirportCode}`;
    dispatch(TrackingActions.trackEventTouchEventBaggage(route));
    return NavigationService.showModal({ screen: ScreenNames.BAGGAGE_POLICY });
  };
  return (
    <Card paddingVertical={12} style={softShadow}>
      <DetailRow icon="BAGGAGE" onPress={openBaggage}>
        {t('NATIVE_FLIGHT_DETAIL_BAGGAGE')}
      </DetailRow>
      {canAddDetails(leg) && (
        <DetailRow
          icon="WHEELCHAIR"
          onPress={() => specialServicesFlow.next({ props: { componentId } }, { pnrCode, legCode })}
          requireInternet
        >
          {t('INIT_APP_SPECIAL_SERVICES')}
        </DetailRow>
      )}
      {!getUnusableFlights(pnr, [leg]) &&
        (canChangeFlight(pnr, leg) ? (
          <>
            <DetailRow icon="CALANDER" onPress={changeFlight} requireInternet>
              {t('NATIVE_FLIGHT_DETAIL_CHANGE_FLIGHT')}
            </DetailRow>
            {confirmDialog}
          </>
        ) : (
          <DetailRow icon="PHONE" onPress={callAction.onPress}>
            {callAction.label}
          </DetailRow>
        ))}
    </Card>
  );
};

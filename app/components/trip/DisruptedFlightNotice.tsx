import { StyleSheet, View } from 'react-native';

import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import { Notice } from '#/components/page/Notice';
import { useTranslations } from '#/components/text';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import { getUnusableFlights } from '#/models/trips/legOptions';
import { isPaidPNR } from '#/models/trips/onHold';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';

import { useFlightChange } from './flight-change/useFlightChange';
import { useCallAirlineAction } from './useCallAirlineAction';

interface Props {
  pnr: PNRUIModel;
  leg?: BookedLegUIModel;
}

export const DisruptedFlightNotice = ({ pnr, leg }: Props) => {
  const t = useTranslations();
  const { changeFlight, confirmDialog } = useFlightChange(pnr);
  const callAction = useCallAirlineAction();
  const unusable = getUnusableFlights(pnr, leg && [leg]);
  if (!unusable) return null;
  const isOnlyFlight = pnr.getAllLegs().flatMap(({ segments }) => segments).length === 1;
  const flightNames = unusable.flights.map(
    (flight) =>
      `${flight.getOperatingFlightNumber()}, ${flight.departureAirport} → ${flight.arrivalAirport}`,
  );
  const title =
    unusable.reason === 'missed' ? 'NATIVE_HOME_MISSED_CONNECTION' : 'NATIVE_HOME_CANCELED';
  const hasRefund = unusable.reason === 'cancelled' && isPaidPNR(pnr.reservationStatus);
  const text = hasRefund ? 'NATIVE_HOME_CANCELED_REFUND' : 'NATIVE_HOME_CANCELED_TEXT';
  return (
    <View style={styles.column}>
      <Notice kind="error" title={t(title)} action={hasRefund ? callAction : undefined}>
        {[...(isOnlyFlight ? [] : flightNames), t(text)].join('\n')}
      </Notice>
      <ButtonGeneral onPress={changeFlight} requireInternet size="big">
        {t('NATIVE_FLIGHT_DETAIL_CHANGE_FLIGHT')}
      </ButtonGeneral>
      {confirmDialog}
    </View>
  );
};

const styles = StyleSheet.create({ column: { gap: 12 } });

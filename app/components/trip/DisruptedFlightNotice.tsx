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
  /** Left out, it tells of the whole trip. */
  leg?: BookedLegUIModel;
}

/** Tells which flight the travellers cannot take, if there is one, and leads to another. */
export const DisruptedFlightNotice = ({ pnr, leg }: Props) => {
  const t = useTranslations();
  const { change, question } = useFlightChange(pnr);
  const call = useCallAirlineAction();
  const lost = getUnusableFlights(pnr, leg && [leg]);
  if (!lost) return null;
  const isOnlyFlight = pnr.getAllLegs().flatMap(({ segments }) => segments).length === 1;
  const names = lost.flights.map(
    (flight) =>
      `${flight.getOperatingFlightNumber()}, ${flight.departureAirport} → ${flight.arrivalAirport}`,
  );
  const title = lost.reason === 'missed' ? 'NATIVE_HOME_MISSED_CONNECTION' : 'NATIVE_HOME_CANCELED';
  const hasRefund = lost.reason === 'cancelled' && isPaidPNR(pnr.reservationStatus);
  const text = hasRefund ? 'NATIVE_HOME_CANCELED_REFUND' : 'NATIVE_HOME_CANCELED_TEXT';
  return (
    <View style={styles.column}>
      <Notice kind="error" title={t(title)} action={hasRefund ? call : undefined}>
        {[...(isOnlyFlight ? [] : names), t(text)].join('\n')}
      </Notice>
      <ButtonGeneral onPress={change} requireInternet size="big">
        {t('NATIVE_FLIGHT_DETAIL_CHANGE_FLIGHT')}
      </ButtonGeneral>
      {question}
    </View>
  );
};

const styles = StyleSheet.create({ column: { gap: 12 } });

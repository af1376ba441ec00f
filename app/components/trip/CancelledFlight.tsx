import { StyleSheet, View } from 'react-native';

import { ButtonGeneral } from '#/components/controls/button-general';
import { Notice } from '#/components/page/Notice';
import { useTexts } from '#/components/text';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';

import { useFlightChange } from './flight-change';

/** Tells which flight the airline does not fly, and leads to another one. */
export const CancelledFlight = ({ pnr }: { pnr: PNRUIModel }) => {
  const t = useTexts();
  const { change, question } = useFlightChange(pnr);
  const flights = pnr.getAllLegs().flatMap(({ segments }) => segments);
  const names = flights
    .filter((flight) => flight.isCancelled())
    .map(
      (flight) =>
        `${flight.getOperatingFlightNumber()}, ${flight.departureAirport} → ${flight.arrivalAirport}`,
    );
  return (
    <View style={styles.column}>
      <Notice kind="failure" title={t('NATIVE_HOME_CANCELED')}>
        {[...(flights.length > 1 ? names : []), t('NATIVE_HOME_CANCELED_TEXT')].join('\n')}
      </Notice>
      <ButtonGeneral onPress={change} requireInternet size="big">
        {t('NATIVE_FLIGHT_DETAIL_CHANGE_FLIGHT')}
      </ButtonGeneral>
      {question}
    </View>
  );
};

const styles = StyleSheet.create({ column: { gap: 12 } });

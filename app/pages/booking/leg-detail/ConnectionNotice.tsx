import { Image, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { Icon } from '#/components/controls/icon';
import { Notice } from '#/components/page/Notice';
import { Text, useTexts } from '#/components/text';
import { BoardingTerminalChange } from '#/components/trip/BoardingTerminalChange';
import { getTextHoursMinutes } from '#/config/dates/formatTimes';
import { images } from '#/config/theme/images';
import type { RootState } from '#/store/asyncActions';

import type { Connection } from './getConnection';

const Bridge = () => {
  const t = useTexts();
  return (
    <View style={styles.line}>
      <Image accessible={false} source={images.ZIV_MAN} style={styles.picture} />
      <Text style={styles.words}>{t('NATIVE_APP_BKN_MODAL_DETAILED_ZIV_CROSS_TIME')}</Text>
    </View>
  );
};

/** The same flight goes on, and its passengers with it. */
const TechnicalStop = ({ minutes }: { minutes: number }) => {
  const t = useTexts();
  const duration = getTextHoursMinutes(minutes);
  return (
    <View>
      <Text variant="strong" center>
        {t('NATIVE_BOOKING_FLIGHT_DETAIL_STOP', { duration })}
      </Text>
      <Text tone="quiet" center>
        {t('NATIVE_BOOKING_FLIGHT_DETAIL_TECHNICAL_STOP')}
      </Text>
    </View>
  );
};

const Wait = ({ airport, minutes, changesAirport }: Extract<Connection, { kind: 'wait' }>) => {
  const t = useTexts();
  const code = airport ?? '';
  const city = useSelector((state: RootState) =>
    state.airport.airportsMapModel.getAirportCityByCode(code),
  );
  const stop = t('NATIVE_BOOKING_FLIGHT_DETAIL_STOP', { duration: getTextHoursMinutes(minutes) });
  const place = [city, code].filter(Boolean).join(' - ');
  const words = `${stop} ${t('NATIVE_APP_BKN_MODAL_DETAILED_TITLE_LAYOVER_IN')} ${place}`;
  if (changesAirport) {
    return (
      <Notice kind="warning" title={t('NATIVE_BOOKING_FLIGHT_DETAIL_STOP_AIRPORT_CHANGE')}>
        {words}
      </Notice>
    );
  }
  return (
    <View style={styles.line}>
      <Icon name="CLOCK" color="GREY" size={16} lineHeight={20} />
      <Text variant="strong" style={styles.words}>
        {words}
      </Text>
    </View>
  );
};

const Line = ({ connection }: { connection: Exclude<Connection, { kind: 'terminals' }> }) => {
  switch (connection.kind) {
    case 'bridge':
      return <Bridge />;
    case 'stop':
      return <TechnicalStop minutes={connection.minutes} />;
    case 'wait':
      return <Wait {...connection} />;
  }
};

/** Tells what travellers do between two flights. */
export const ConnectionNotice = ({ connection }: { connection: Connection }) =>
  connection.kind === 'terminals' ? (
    <BoardingTerminalChange {...connection} layoverTime={connection.minutes} />
  ) : (
    <View style={styles.notice}>
      <Line connection={connection} />
    </View>
  );

const styles = StyleSheet.create({
  notice: { paddingHorizontal: 16, paddingBottom: 16 },
  line: { flexDirection: 'row', alignSelf: 'center', gap: 8 },
  picture: { width: 17, height: 17 },
  words: { flexShrink: 1 },
});

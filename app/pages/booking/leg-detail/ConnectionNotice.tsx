import { Image, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import Markdown from '#/components/content/markdown/Markdown';
import Icon from '#/components/controls/icon/Icon';
import { Notice } from '#/components/page/Notice';
import { removeBoldMarkup, Text, useTranslations } from '#/components/text';
import { BoardingTerminalChange } from '#/components/trip/BoardingTerminalChange';
import { CustomsInstruction } from '#/components/trip/CustomsInstruction';
import { getTextHoursMinutes } from '#/config/dates/formatTimes';
import { images } from '#/config/theme/images';
import type { RootState } from '#/store/asyncActions';

import type { Connection } from './getConnection';

const Bridge = () => {
  const t = useTranslations();
  return (
    <View style={styles.line}>
      <Image accessible={false} source={images.ZIV_MAN} style={styles.image} />
      <View style={styles.text}>
        <Markdown>{t('NATIVE_APP_BKN_MODAL_DETAILED_ZIV_CROSS_TIME')}</Markdown>
      </View>
    </View>
  );
};

const useStopText = (minutes: number): string => {
  const t = useTranslations();
  const duration = getTextHoursMinutes(minutes);
  return removeBoldMarkup(t('NATIVE_BOOKING_FLIGHT_DETAIL_STOP', { duration }));
};

const TechnicalStop = ({ minutes }: { minutes: number }) => {
  const t = useTranslations();
  return (
    <View>
      <Text variant="strong" center>
        {useStopText(minutes)}
      </Text>
      <Text tone="secondary" center>
        {t('NATIVE_BOOKING_FLIGHT_DETAIL_TECHNICAL_STOP')}
      </Text>
    </View>
  );
};

const Layover = ({
  airport,
  minutes,
  changesAirport,
  flights,
}: Extract<Connection, { kind: 'layover' }>) => {
  const t = useTranslations();
  const code = airport ?? '';
  const city = useSelector((state: RootState) =>
    state.airport.airportsMapModel.getAirportCityByCode(code),
  );
  const stop = useStopText(minutes);
  const airportText = [city, code].filter(Boolean).join(' - ');
  const layoverText = `${stop} ${t('NATIVE_APP_BKN_MODAL_DETAILED_TITLE_LAYOVER_IN')} ${airportText}`;
  if (changesAirport) {
    return (
      <Notice kind="warning" title={t('NATIVE_BOOKING_FLIGHT_DETAIL_STOP_AIRPORT_CHANGE')}>
        {layoverText}
      </Notice>
    );
  }
  return (
    <View style={styles.layover}>
      <View style={styles.line}>
        <Icon name="CLOCK" color="GREY" size={16} lineHeight={20} />
        <Text variant="strong" style={styles.text}>
          {layoverText}
        </Text>
      </View>
      <CustomsInstruction flights={flights} />
    </View>
  );
};

const ConnectionText = ({
  connection,
}: {
  connection: Exclude<Connection, { kind: 'terminalChange' }>;
}) => {
  switch (connection.kind) {
    case 'bridge':
      return <Bridge />;
    case 'stop':
      return <TechnicalStop minutes={connection.minutes} />;
    case 'layover':
      return <Layover {...connection} />;
  }
};

export const ConnectionNotice = ({ connection }: { connection: Connection }) =>
  connection.kind === 'terminalChange' ? (
    <BoardingTerminalChange {...connection} layoverTime={connection.minutes} />
  ) : (
    <View style={styles.notice}>
      <ConnectionText connection={connection} />
    </View>
  );

const styles = StyleSheet.create({
  notice: { paddingHorizontal: 16, paddingBottom: 16 },
  layover: { gap: 8 },
  line: { flexDirection: 'row', alignSelf: 'center', gap: 8 },
  image: { width: 17, height: 17 },
  text: { flexShrink: 1 },
});

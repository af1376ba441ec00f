import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { Icon } from '#/components/controls/icon';
import { Card } from '#/components/layout/card';
import { Text, useTexts } from '#/components/text';
import { TerminalTag } from '#/components/trip/terminal-tag';
import { FlightArc } from '#/components/trip/visual-flight-info';
import { handleFormat } from '#/config/dates';
import { colors, metrics } from '#/config/theme';
import { images } from '#/config/theme/images';
import { SHORT_MONTH_WITH_DAY_YEAR } from '#/models/cart/dateFormats';
import type { BoardingPassUIModel } from '#/models/trips/BoardingPassUIModel';
import type { RootState } from '#/store/asyncActions';
import { useConfig } from '#/store/storeHooks';

import type { PassFacts } from './describePass';
import { PassCode } from './PassCode';

interface Props {
  pnrCode: string;
  pass: BoardingPassUIModel;
  facts: PassFacts;
}

/** Only at this airport do passengers have to choose between terminals far apart. */
const HAS_FAR_TERMINALS = 'MEX';

/** The whole code stands on the screen without scrolling, also there: it takes the place of the remarks. */
const isLowPhone = metrics.height < 600;

interface EndProps {
  code?: string;
  terminal?: string | null;
  isArrival?: boolean;
}

const End = ({ code = '', terminal, isArrival = false }: EndProps) => {
  const city = useSelector(({ airport }: RootState) =>
    airport.airportsMapModel.getAirportCityByCode(code),
  );
  return (
    <View style={[styles.end, isArrival && styles.arrival]}>
      <Text variant="display">{code}</Text>
      <Text variant="caption" tone="quiet" style={isArrival && styles.right}>
        {city}
      </Text>
      {code === HAS_FAR_TERMINALS && (
        <View style={styles.terminal}>
          <TerminalTag showFullText terminal={terminal} />
        </View>
      )}
    </View>
  );
};

const Fact = ({ title, children }: { title: string; children?: string }) => (
  <View>
    <Text variant="caption" tone="quiet">
      {title}
    </Text>
    <Text variant="figure">{children || '-'}</Text>
  </View>
);

const Flight = ({
  pass,
  facts: { keptFreeSeat, departure, gate },
}: Pick<Props, 'pass' | 'facts'>) => {
  const t = useTexts();
  const { storefront, language } = useConfig();
  const segment = pass.segmentStatus?.segment;
  const day = departure?.locale(language).format(SHORT_MONTH_WITH_DAY_YEAR[storefront]);
  return (
    <>
      <LinearGradient
        colors={[colors.QV_MEDIUM_BLUE, colors.QV_LIGHT_BLUE]}
        end={{ x: 1, y: 0 }}
        start={{ x: 0, y: 0 }}
        style={[styles.row, styles.band]}
      >
        <Text variant="title" tone="light">
          norvane
        </Text>
        <Text variant="caption" tone="light" style={styles.day}>
          {day?.toUpperCase()}
        </Text>
        <Text variant="strong" tone="light">
          {segment?.getOperatingFlightNumber()}
        </Text>
      </LinearGradient>
      <View style={styles.route}>
        <End code={segment?.departureAirport} terminal={segment?.boardingTerminal} />
        <View style={styles.way}>
          <FlightArc />
        </View>
        <End isArrival code={segment?.arrivalAirport} terminal={segment?.arrivalTerminal} />
      </View>
      <View style={styles.row}>
        <Fact title={t('TRANSACT_APP_DEPARTING')}>
          {departure && handleFormat({ date: departure, storefront, language })}
        </Fact>
        <Fact title={t('INIT_APP_GATE')}>{gate}</Fact>
        <Fact title={t('NATIVE_BOARDING_PASS_ZONE')}>{pass.zone}</Fact>
        <Fact title={t('TRANSACT_SEAT')}>
          {[pass.seat.seatCode, keptFreeSeat].filter(Boolean).join(', ')}
        </Fact>
      </View>
    </>
  );
};

const opensGate = ({ pass, facts }: Pick<Props, 'pass' | 'facts'>): boolean =>
  facts.isMobile && !pass.selectee;

const Remarks = ({ pass, facts }: Pick<Props, 'pass' | 'facts'>) => {
  const t = useTexts();
  const marks = [
    pass.isSkyPriority && 'Der Azarazaz™',
    pass.isTSAPre && 'TSA Pre',
    facts.keptFreeSeat && 'QV Duoroom',
  ].filter((mark) => typeof mark === 'string' && mark !== '');
  return (
    <>
      {marks.map((mark) => (
        <View key={String(mark)} style={styles.mark}>
          <Text variant="caption" tone="light">
            {mark}
          </Text>
        </View>
      ))}
      {facts.hasDeclaredHealth && (
        <View style={styles.declared}>
          <Icon name="CHECK_FAT" color="QV_GREEN" size={11} lineHeight={17} />
          <Text variant="caption" tone="good">
            {t('NATIVE_BOARDING_PASS_ATTESTATION_DECLARED')}
          </Text>
        </View>
      )}
      {facts.isClearedForUsa && opensGate({ pass, facts }) && (
        <Image
          accessible={false}
          resizeMode="contain"
          source={images.NORVANE_LOGO_SKY_CLEARED}
          style={styles.cleared}
        />
      )}
    </>
  );
};

const Passenger = ({ pass, children }: Pick<Props, 'pass'> & { children: ReactNode }) => {
  const t = useTexts();
  return (
    <View style={styles.passenger}>
      <Text
        variant="title"
        accessibilityLabel={`${t('NATIVE_PASSENGER')}: ${pass.getTravelerName()}`}
      >
        {pass.getTravelerName()}
      </Text>
      {pass.getFrequentFlyerNumber() && (
        <Text variant="caption" tone="quiet">
          {pass.getFrequentFlyerNumber()}
        </Text>
      )}
      {children}
    </View>
  );
};

/** One traveller's pass for one flight: what the traveller looks for, then what the gate reads. */
export const PassCard = ({ pnrCode, pass, facts }: Props) => {
  const t = useTexts();
  const remarks = <Remarks pass={pass} facts={facts} />;
  return (
    <Card padding={16} style={styles.card}>
      <Flight pass={pass} facts={facts} />
      <View style={styles.rule} />
      <Passenger pass={pass}>{!isLowPhone && remarks}</Passenger>
      {!opensGate({ pass, facts }) ? (
        <View style={styles.invalid}>
          <Text variant="title" center>
            {t('NATIVE_BOARDING_PASS_THIS_IS_NOT_A_BOARDING_PASS')}
          </Text>
          <Text center>{t('NATIVE_BOARDING_PASS_REQUEST_YOUR_BOARDING_PASS')}</Text>
        </View>
      ) : (
        <>
          {facts.hasCode ? (
            <PassCode pass={pass} />
          ) : (
            <Text variant="title" center style={styles.invalid}>
              {t('NATIVE_BOARDING_PASS_NOT_BOARDING_PASS')}
            </Text>
          )}
          <Text variant="caption" tone="quiet" center>
            {[
              pnrCode,
              pass.ticketNumber,
              pass.classOfService,
              t('INIT_CONTROL_CODE', { controlCode: pass.controlCode ?? '' }),
            ]
              .filter(Boolean)
              .join('  ·  ')}
          </Text>
          {isLowPhone && <View style={styles.passenger}>{remarks}</View>}
        </>
      )}
    </Card>
  );
};

const styles = StyleSheet.create({
  card: { gap: isLowPhone ? 6 : 10 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 8 },
  band: {
    margin: -16,
    marginBottom: 0,
    paddingHorizontal: 16,
    paddingVertical: 12,
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
  },
  day: { flex: 1, textAlign: 'right' },
  route: { flexDirection: 'row', gap: 12 },
  way: { flex: 1, paddingTop: 8 },
  end: { alignItems: 'flex-start', maxWidth: '40%' },
  arrival: { alignItems: 'flex-end' },
  right: { textAlign: 'right' },
  // The tag keeps its distance from what stands beside it in other places.
  terminal: { marginHorizontal: -5 },
  rule: { height: 1, backgroundColor: colors.GREY_LIGHT_EXTRA },
  passenger: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
  mark: {
    paddingHorizontal: 8,
    paddingVertical: 2,
    borderRadius: 11,
    backgroundColor: colors.QV_MEDIUM_BLUE,
  },
  declared: { flexDirection: 'row', gap: 4 },
  invalid: { gap: 4, paddingVertical: 24 },
  cleared: { width: 120, height: 28 },
});

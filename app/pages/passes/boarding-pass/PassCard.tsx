import type { ReactNode } from 'react';
import { Image, StyleSheet, View } from 'react-native';

import { Icon } from '#/components/controls/icon';
import { Card } from '#/components/layout/card';
import { Text, useTexts } from '#/components/text';
import { colors, metrics } from '#/config/theme';
import { images } from '#/config/theme/images';
import type { BoardingPassUIModel } from '#/models/trips/BoardingPassUIModel';

import type { PassFacts } from './describePass';
import { PassCode } from './PassCode';
import { PassFlight } from './PassFlight';

interface Props {
  pnrCode: string;
  pass: BoardingPassUIModel;
  facts: PassFacts;
}

/** The whole code stands on the screen without scrolling, also there: it takes the place of the remarks. */
const isLowPhone = metrics.height < 600;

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
      <PassFlight pass={pass} facts={facts} />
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

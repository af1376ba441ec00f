import type { ReactNode } from 'react';
import { Image, StyleSheet, View } from 'react-native';

import Icon from '#/components/controls/icon/Icon';
import Card from '#/components/layout/card/Card';
import { Text, useTranslations } from '#/components/text';
import { colors, metrics } from '#/config/theme';
import { images } from '#/config/theme/images';
import type { BoardingPassUIModel } from '#/models/trips/BoardingPassUIModel';

import type { PassDetails } from './passDetails';
import { PassCode } from './PassCode';
import { PassFlight } from './PassFlight';

interface Props {
  pnrCode: string;
  pass: BoardingPassUIModel;
  details: PassDetails;
}

const { isLow } = metrics;

const isValidForBoarding = ({ pass, details }: Pick<Props, 'pass' | 'details'>): boolean =>
  details.isMobilePassAccepted && !pass.selectee;

const TsaPreBadge = () => (
  <View style={styles.checked}>
    <Text variant="strong">TSA Pre</Text>
    <Icon name="CHECK_FAT" color="QV_GREEN" size={11} lineHeight={17} />
  </View>
);

const Remarks = ({ pass, details }: Pick<Props, 'pass' | 'details'>) => {
  const t = useTranslations();
  return (
    <>
      {(pass.isSkyPriority || details.hasDeclaredHealth) && (
        <View style={styles.bands}>
          {pass.isSkyPriority && (
            <View style={[styles.band, styles.priority]}>
              <Text variant="strong" tone="inverse">
                Der Azarazaz™
              </Text>
            </View>
          )}
          {details.hasDeclaredHealth && (
            <View style={[styles.band, styles.declared]}>
              <Icon name="CHECK_FAT" color="QV_GREEN" size={11} lineHeight={17} />
              <Text variant="caption" tone="success">
                {t('NATIVE_BOARDING_PASS_ATTESTATION_DECLARED')}
              </Text>
            </View>
          )}
        </View>
      )}
      {pass.isTSAPre && <TsaPreBadge />}
      {details.isClearedForUsa && (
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

const Passenger = ({
  pass,
  details: { blockedSeat, frequentFlyerNumber },
  children,
}: Pick<Props, 'pass' | 'details'> & { children: ReactNode }) => {
  const t = useTranslations();
  return (
    <View style={styles.passenger}>
      <View style={styles.name}>
        {!isLow && (
          <Text variant="caption" tone="secondary">
            {t('NATIVE_PASSENGER')}
          </Text>
        )}
        <Text variant="title" level={2}>
          {pass.getTravelerName()}
        </Text>
      </View>
      {pass.getFrequentFlyerNumber() && (
        <Text variant="caption" tone="secondary">
          {pass.getFrequentFlyerNumber()}
        </Text>
      )}
      {blockedSeat !== '' && (
        <Text variant="caption" tone="secondary" style={styles.wholeRow}>
          {['QV Duoroom', frequentFlyerNumber].filter(Boolean).join('  ·  ')}
        </Text>
      )}
      {children}
    </View>
  );
};

export const PassCard = ({ pnrCode, pass, details }: Props) => {
  const t = useTranslations();
  const isValid = isValidForBoarding({ pass, details });
  const remarks = isValid && <Remarks pass={pass} details={details} />;
  return (
    <Card padding={16} style={styles.card}>
      <PassFlight pass={pass} details={details} />
      {!isLow && <View style={styles.rule} />}
      <Passenger pass={pass} details={details}>
        {!isLow && remarks}
      </Passenger>
      {!isValid ? (
        <View style={styles.invalid}>
          <Text variant="title" center>
            {t('NATIVE_BOARDING_PASS_THIS_IS_NOT_A_BOARDING_PASS')}
          </Text>
          {pass.selectee && (
            <Text center>{t('NATIVE_BOARDING_PASS_REQUEST_YOUR_BOARDING_PASS')}</Text>
          )}
        </View>
      ) : (
        <>
          {details.hasCode ? (
            <PassCode pass={pass} />
          ) : (
            <Text variant="title" center style={styles.invalid}>
              {t('NATIVE_BOARDING_PASS_NOT_BOARDING_PASS')}
            </Text>
          )}
          <Text variant="caption" tone="secondary" center>
            {[
              pnrCode,
              pass.ticketNumber,
              pass.classOfService,
              t('INIT_CONTROL_CODE', { controlCode: pass.controlCode ?? '' }),
            ]
              .filter(Boolean)
              .join('  ·  ')}
          </Text>
          {isLow && <View style={styles.passenger}>{remarks}</View>}
        </>
      )}
    </Card>
  );
};

const styles = StyleSheet.create({
  card: { gap: isLow ? 4 : 10 },
  rule: { height: 1, backgroundColor: colors.GREY_LIGHT_EXTRA },
  passenger: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'flex-end', gap: 8 },
  name: { flexShrink: 1 },
  wholeRow: { width: '100%' },
  bands: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, width: '100%' },
  band: {
    flexGrow: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    paddingHorizontal: 8,
    borderRadius: 4,
  },
  priority: { backgroundColor: colors.QV_RED },
  declared: {
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: colors.QV_GREEN,
    backgroundColor: colors.QV_GREEN_ALPHA_10,
  },
  checked: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: 8,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: colors.QV_GREEN,
  },
  invalid: { gap: 4, paddingVertical: 24 },
  cleared: { width: 120, height: 28 },
});

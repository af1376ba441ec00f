import { useState } from 'react';
import { StyleSheet } from 'react-native';

import Link from '#/components/controls/link/Link';
import Card from '#/components/layout/card/Card';
import { Page } from '#/components/page/Page';
import { Text, useTranslations } from '#/components/text';
import { FlightStatusBadge } from '#/components/trip/FlightStatusBadge';
import { LegBoardingInfo, LegRoute } from '#/components/trip/leg-card';
import { colors } from '#/config/theme';
import TranslateManager from '#/config/TranslateManager';
import { makeLegIn } from '#/models/trips/fixtures';
import { getLegTimeStatusModel } from '#/models/trips/legTimeStatus';
import { PNRUIModel } from '#/models/trips/PNRUIModel';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    TIMATIC_CHECK_IN_CONFIRMATION: NoProps;
  }
}

const pnr = new PNRUIModel({ pnrCode: 'ABORDA' });

const makeSample = () => {
  const leg = makeLegIn(0, { segment: { boardingTerminal: '2', boardingGate: 'GATE' } });
  return { leg, times: getLegTimeStatusModel(pnr, leg) };
};

const TimaticCheckInConfirmation = () => {
  const t = useTranslations();
  const [{ leg, times }] = useState(makeSample);
  return (
    <Page>
      <Card padding={16} style={styles.card}>
        <FlightStatusBadge status="ON_TIME" />
        <Text variant="caption" tone="secondary">
          {leg.segments[0]?.getOperatingFlightNumber()}
        </Text>
        <LegRoute leg={leg} />
        <LegBoardingInfo {...{ pnr, leg, times }} hasPasses />
        <Link>{t('NATIVE_CHECKIN_CONFIRMATION_DETAILS')}</Link>
      </Card>
    </Page>
  );
};

const title = TranslateManager.get('NATIVE_CHECKIN_CONFIRMATION_DONE');

TimaticCheckInConfirmation.navigatorButtons = {
  rightButtons: [{ id: 'done', text: title, color: colors.WHITE }],
};

export default TimaticCheckInConfirmation;

const styles = StyleSheet.create({ card: { gap: 12 } });

import { memo } from 'react';
import { StyleSheet } from 'react-native';

import Link from '#/components/controls/link/Link';
import Card from '#/components/layout/card/Card';
import { Text, useTranslations } from '#/components/text';
import { FlightStatusBadge } from '#/components/trip/FlightStatusBadge';
import { LegBoardingInfo, LegRoute, LegTitle } from '#/components/trip/leg-card';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import type { ScreenProps } from '#/config/ScreenProps';
import type { CartPNR } from '#/models/cart/CartPNR';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import { useScreenId } from '#/platform/navigation';
import { useLegTimes } from '#/store/trips/tripHooks';

interface Props {
  pnr: PNRUIModel;
  leg: BookedLegUIModel;
  cart?: CartPNR;
  /** The page itself shows the time and the gate of boarding. */
  isCheckedIn?: boolean;
  receipt?: ScreenProps['PAYMENT_DETAILS'];
}

export const LegSummary = memo(({ pnr, leg, cart, isCheckedIn, receipt }: Props) => {
  const t = useTranslations();
  const componentId = useScreenId();
  const times = useLegTimes(pnr.pnrCode, leg.legCode);
  return (
    <Card padding={16} style={styles.card}>
      <Text variant="caption" tone="secondary">
        {`${leg.firstFlight?.getOperatingFlightNumber() ?? ''} · ${pnr.pnrCode}`}
      </Text>
      <LegTitle leg={leg} />
      <LegRoute leg={leg} />
      {times &&
        (isCheckedIn ? (
          times.status && <FlightStatusBadge status={times.status} />
        ) : (
          <LegBoardingInfo {...{ pnr, leg, cart, times }} />
        ))}
      {receipt && (
        <Link
          onPress={() =>
            NavigationService.push(componentId, {
              screen: ScreenNames.PAYMENT_DETAILS,
              passProps: receipt,
            })
          }
        >
          {t('NATIVE_CHECKIN_CONFIRMATION_DETAILS')}
        </Link>
      )}
    </Card>
  );
});

const styles = StyleSheet.create({ card: { gap: 12 } });

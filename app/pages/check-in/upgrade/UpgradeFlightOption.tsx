import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import Touchable from '#/components/controls/touchable/Touchable';
import { VisualChecked } from '#/components/form/VisualChecked';
import { flexWithMinTextWidth } from '#/components/layout/flexWithMinTextWidth';
import { Text, useTranslations } from '#/components/text';
import { MessageFormat } from '#/config/MessageFormat';
import { colors } from '#/config/theme';
import type { CabinUpgradeAncillaryUIModel } from '#/models/cart/CabinUpgradeAncillaryUIModel';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import { parseSegmentCode } from '#/models/trips/segmentCode';
import type { RootState } from '#/store/asyncActions';

import { getFlightPremiumCabin } from './cabins';

interface Props {
  pnr: PNRUIModel;
  segmentCode: string;
  offer?: CabinUpgradeAncillaryUIModel;
  isSelected: boolean;
  unavailableReason?: 'isFull' | 'isBought';
  isCompact?: boolean;
  onPress: () => void;
}

const REASON_TEXTS = {
  isFull: 'NATIVE_MY_TRIPS_CHECK_IN_CABIN_UPGRADE_UPSELL_SELECTION_SEGMENT_UNAVAILABLE',
  isBought: 'NATIVE_MY_TRIPS_CHECK_IN_CABIN_UPGRADE_UPSELL_SELECTION_SEGMENT_BOUGHT',
} as const;

export const UpgradeFlightOption = (props: Props) => {
  const t = useTranslations();
  const airports = useSelector(({ airport }: RootState) => airport.airportsMapModel);
  const { pnr, segmentCode, offer, isSelected, unavailableReason, isCompact, onPress } = props;
  const getAirportName = (code: string) => (isCompact ? code : airports.getAirportCityByCode(code));
  const { departure = '', arrival = '' } = parseSegmentCode(segmentCode) ?? {};
  return (
    <Touchable
      role="checkbox"
      aria-checked={isSelected}
      disabled={unavailableReason !== undefined}
      onPress={onPress}
      style={[styles.flight, isSelected && styles.chosen, unavailableReason && styles.closed]}
    >
      <View aria-hidden pointerEvents="none">
        <VisualChecked checked={isSelected} />
      </View>
      <View style={styles.text}>
        <Text variant="strong">{`${getAirportName(departure)} → ${getAirportName(arrival)}`}</Text>
        <Text variant="caption">
          {t(`NATIVE_SEGMENT_UPSELL_OFFER_${getFlightPremiumCabin(pnr, segmentCode)}`)}
        </Text>
        {(unavailableReason ?? !isCompact) && (
          <Text variant="caption" tone="secondary">
            {unavailableReason
              ? t(REASON_TEXTS[unavailableReason])
              : t('NATIVE_PAGETITLE_MY_TRIPS_UPGRADE_SEATS_REMAINING', {
                  seats: offer?.seatsRemaining ?? 0,
                })}
          </Text>
        )}
      </View>
      {!unavailableReason && (
        <View style={styles.price}>
          <Text variant="figure">{MessageFormat.formatCurrency(offer?.currency?.total)}</Text>
          <Text variant="caption" tone="secondary">
            {t('NATIVE_PAGETITLE_MY_TRIPS_UPGRADE_PER_PAX')}
          </Text>
        </View>
      )}
    </Touchable>
  );
};

const styles = StyleSheet.create({
  flight: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: 12,
    minHeight: 64,
    padding: 12,
    borderWidth: 1,
    borderColor: colors.GREY_LIGHT,
    borderRadius: 16,
    backgroundColor: colors.WHITE,
  },
  chosen: { borderColor: colors.QV_LIGHT_BLUE, backgroundColor: colors.QV_LIGHT_BLUE_ULTRA },
  closed: { opacity: 0.6 },
  text: { ...flexWithMinTextWidth, gap: 2 },
  price: { alignItems: 'flex-end', marginLeft: 'auto' },
});

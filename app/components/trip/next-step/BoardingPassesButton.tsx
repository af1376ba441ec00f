import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';

import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import Icon from '#/components/controls/icon/Icon';
import Touchable from '#/components/controls/touchable/Touchable';
import { useAsyncCallback } from '#/components/controls/touchable/useAsyncCallback';
import { flexWithMinTextWidth } from '#/components/layout/flexWithMinTextWidth';
import { usePreloadScreens } from '#/components/page/usePreloadScreens';
import { Text, useTranslations } from '#/components/text';
import { ScreenNames } from '#/config/ScreenNames';
import { colors } from '#/config/theme';
import { openBoardingPasses } from '#/flows/actions/legActions';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import { getActiveSegment } from '#/models/trips/legProgress';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import { getSingleTravelerName } from '#/models/trips/legTravelers';
import type { AppDispatch } from '#/store/asyncActions';

import { formatSeats } from '../leg-card/legTexts';

interface Props {
  pnr: PNRUIModel;
  leg: BookedLegUIModel;
  isStandBy: boolean;
  onOpenPasses?: () => void;
}

const NEXT_SCREENS = [ScreenNames.MY_TRIPS_CHECK_IN_BOARDING_PASS] as const;

export const BoardingPassesButton = ({ pnr, leg, isStandBy, onOpenPasses }: Props) => {
  const t = useTranslations();
  const dispatch = useDispatch<AppDispatch>();
  const { pnrCode } = pnr;
  const { legCode } = leg;
  // Load the screen in advance: there may be no connection at the gate.
  usePreloadScreens(NEXT_SCREENS);
  const [isLoading, openPasses] = useAsyncCallback(() => {
    onOpenPasses?.();
    return dispatch(openBoardingPasses({ pnrCode, legCode }));
  });
  const name = getSingleTravelerName(pnr, legCode);

  if (name === '' || isStandBy) {
    return (
      <ButtonGeneral color="QV_LIGHT_BLUE" isLoading={isLoading} onPress={openPasses} size="big">
        {t(name ? 'NATIVE_TIMATIC_VIEW_BOARDING_PASS' : 'NATIVE_HOME_VIEW_BOARDING_PASS')}
      </ButtonGeneral>
    );
  }
  return (
    <Touchable aria-busy={isLoading} onPress={openPasses} style={styles.button}>
      <View style={styles.row}>
        <View style={flexWithMinTextWidth}>
          <Text variant="title" tone="inverse">
            {name}
          </Text>
          <Text variant="figure" tone="inverse">
            {formatSeats(
              pnr.getCartForLeg(legCode)?.getAllTravelers().toArray() ?? [],
              leg.segments[getActiveSegment(leg)]?.segmentCode,
            )}
          </Text>
        </View>
        <View style={styles.icon}>
          {isLoading ? (
            <ActivityIndicator color={colors.WHITE} size={32} />
          ) : (
            <Icon name="QR_CODE" color="WHITE" size={32} lineHeight={32} />
          )}
          <Text variant="caption" tone="inverse">
            {t('NATIVE_HOME_VIEW_VIEW_STANDBY_TAP')}
          </Text>
        </View>
      </View>
    </Touchable>
  );
};

const GAP = 16;

const styles = StyleSheet.create({
  button: {
    justifyContent: 'center',
    minHeight: 72,
    paddingHorizontal: 20,
    paddingVertical: 12,
    borderRadius: 16,
    backgroundColor: colors.QV_LIGHT_BLUE,
  },
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: 2 * GAP,
    rowGap: 8,
    overflow: 'hidden',
  },
  icon: {
    alignItems: 'center',
    gap: 4,
    marginLeft: -GAP - 1,
    paddingLeft: GAP,
    borderLeftWidth: 1,
    borderLeftColor: colors.WHITE_30_ALPHA,
  },
});

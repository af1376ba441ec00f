import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { useStableCallback } from '#/components/page/useStableCallback';
import { usePreloadScreens } from '#/components/page/usePreloadScreens';
import { Text, useTranslations } from '#/components/text';
import { ScreenNames } from '#/config/ScreenNames';
import { isBusy } from '#/flows/engine/busyScreens';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import { getPNRHasBoardingPasses } from '#/models/trips/travelerCheckin';
import { useScreenId } from '#/platform/navigation';
import type { AppDispatch, RootState } from '#/store/asyncActions';
import { hasPendingOrder } from '#/store/orders/orderSelectors';
import { useIsOnline } from '#/store/storeHooks';

import { ActionCell, type CellName } from './ActionCell';
import { getLegActions } from './getLegActions';
import { startLegAction, isAvailableOffline } from './startLegAction';

interface Props {
  pnr: PNRUIModel;
  leg: BookedLegUIModel;
  /**
   * If set, only the two most important actions are shown, and a third cell that opens the full
   * list.
   */
  onMore?: () => unknown;
}

const NEXT_SCREENS = [
  ScreenNames.LOADING_PAGE,
  ScreenNames.MY_TRIPS_CHECK_IN_SEAT_SELECTION,
  ScreenNames.MY_TRIPS_CHECK_IN_BAGGAGE_ALLOWANCE,
] as const;

export const LegActions = ({ pnr, leg, onMore }: Props) => {
  const t = useTranslations();
  const dispatch = useDispatch<AppDispatch>();
  const componentId = useScreenId();
  const hasStoredPasses = useSelector(({ boardingPasses }: RootState) =>
    getPNRHasBoardingPasses(boardingPasses, pnr.pnrCode, leg.legCode),
  );
  const isBeingPaid = useSelector((state: RootState) => hasPendingOrder(state, pnr.pnrCode));
  const isOnline = useIsOnline();
  usePreloadScreens(NEXT_SCREENS);
  const isStarting = useRef(false);

  const press = useStableCallback(async (name: CellName) => {
    if (name === 'more') return onMore?.();
    if (isStarting.current || isBusy(componentId)) return;
    isStarting.current = true;
    try {
      await dispatch(startLegAction(name, { componentId, isDetail: !onMore, pnr, leg }));
    } finally {
      isStarting.current = false;
    }
  });

  const actions = getLegActions({ pnr, leg, hasStoredPasses, hasPendingOrder: isBeingPaid });
  return (
    <View style={styles.grid}>
      {(onMore ? actions.slice(0, 2) : actions).map((action, index) => (
        <ActionCell
          key={action.name}
          name={action.name}
          icon={action.icon}
          iconSize={action.iconSize}
          isDisabled={action.isDisabled}
          isDone={action.isDone}
          isOffline={!isOnline && !isAvailableOffline(action.name)}
          isRowEnd={index % 3 === 2}
          hasRowBelow={!onMore && index < 3}
          onPress={press}
          title={t(action.title)}
        />
      ))}
      {onMore && (
        <ActionCell
          name="more"
          icon="MORE_OPTIONS"
          iconSize={26}
          isRowEnd
          onPress={press}
          title={t('NATIVE_ACTIONS_LIST_VIEW')}
        />
      )}
      {!isOnline && (
        <Text variant="caption" tone="secondary" center style={styles.wide}>
          {t('NATIVE_ACTIONS_LIST_OFFLINE')}
        </Text>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
  wide: { width: '100%', padding: 12 },
});

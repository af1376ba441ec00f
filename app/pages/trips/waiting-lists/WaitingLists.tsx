import { useLayoutEffect, useRef, useState } from 'react';
import { Animated, ScrollView, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import ExpandableBox from '#/components/layout/expandable-box/ExpandableBox';
import Pager, { type PagerHandle, PageTabs } from '#/components/layout/pager';
import { useBottomPadding } from '#/components/page/useBottomPadding';
import { type LoadState, useLoad } from '#/components/page/useLoad';
import { useStableCallback } from '#/components/page/useStableCallback';
import { Text, useTranslations } from '#/components/text';
import { startPolling } from '#/components/trip/status-polling';
import { createTopBar } from '#/config/createTopBar';
import { colors } from '#/config/theme';
import { useVisibleEffect } from '#/platform/navigation';
import type { WaitingListState } from '#/reducers/waitingList';
import { retrieveStandByList, retrieveUpgradeList } from '#/store/api/boardingPassActions';
import type { AppDispatch, RootState } from '#/store/asyncActions';
import { TrackingActions } from '#/store/tracking/TrackingActions';
import { getLegUIModelByPNRCodeAndLegCode } from '#/store/trips/reservationSelectors';

import { WaitingListPage } from './WaitingListPage';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    /** `initIndex` 1 opens the list for cabin upgrades first. */
    MY_TRIPS_WAITING_LIST: { pnrCode: string; legCode: string; initIndex?: 0 | 1 };
  }
}

interface Props {
  componentId: string;
  dispatch: AppDispatch;
  language: string;
  storefront: string;
  pnrCode: string;
  legCode: string;
  initIndex?: 0 | 1;
}

/** The store may still have the list of another leg until the request has ended. */
const useWaitingList = (load: LoadState<unknown>, name: 'standByList' | 'upgradeList') => {
  const list = useSelector((state: RootState) => state[name].list);
  const data: WaitingListState['list'] | undefined = load.data === undefined ? undefined : list;
  return { ...load, data };
};

const WaitingLists = ({ dispatch, pnrCode, legCode, initIndex = 0, ...market }: Props) => {
  const t = useTranslations();
  const bottomPadding = useBottomPadding(12);
  const { language, storefront } = market;
  const [index, setIndex] = useState<number>(initIndex);
  const leg = useSelector(
    (state: RootState) => getLegUIModelByPNRCodeAndLegCode(state, pnrCode, legCode) ?? undefined,
  );
  const standBy = useWaitingList(
    useLoad(legCode, (send) => send(retrieveStandByList(storefront, language, legCode))),
    'standByList',
  );
  const upgrades = useWaitingList(
    useLoad(legCode, (send) => send(retrieveUpgradeList(storefront, language, legCode))),
    'upgradeList',
  );
  const reloadLists = useStableCallback(() => {
    for (const { isLoading, reload } of [standBy, upgrades]) if (!isLoading) void reload();
  });
  // Passengers who wait at the gate keep this screen open for long.
  useVisibleEffect(() => startPolling(reloadLists));
  const pager = useRef<PagerHandle>(null);
  const [position] = useState(() => new Animated.Value(initIndex));
  useLayoutEffect(() => {
    if (initIndex > 0) pager.current?.goTo(initIndex, { animated: false });
  }, [initIndex]);
  // The server may not say whether the travelers are on a list.
  const isOnList = [leg?.onStandByList !== false, leg?.onUpgradeList !== false] as const;
  const openList = (next: number) => {
    setIndex(next);
    pager.current?.goTo(next);
    const { trackEventWLStandby, trackEventWLUpgrade } = TrackingActions;
    dispatch(next === 0 ? trackEventWLStandby() : trackEventWLUpgrade());
  };
  return (
    <View style={styles.page}>
      <PageTabs
        index={index}
        onPress={openList}
        pages={[
          {
            key: 'standByList',
            name: t('NATIVE_WAITINGLIST_STANDBY'),
            passengerCount: standBy.data?.passengers.length,
          },
          {
            key: 'upgradeList',
            name: t('NATIVE_WAITINGLIST_UPGRADE'),
            passengerCount: upgrades.data?.passengers.length,
          },
        ]}
        position={position}
      />
      <Pager
        ref={pager}
        index={index}
        onPositionChange={(value) => position.setValue(value)}
        onPageChange={setIndex}
      >
        {[
          <WaitingListPage
            key="standByList"
            leg={leg}
            load={standBy}
            cabin="main"
            isOnList={isOnList[0]}
          />,
          <WaitingListPage
            key="upgradeList"
            leg={leg}
            load={upgrades}
            cabin="altiva"
            isOnList={isOnList[1]}
          />,
        ]}
      </Pager>
      {isOnList[index] && (
        <ScrollView contentContainerStyle={bottomPadding} style={styles.notes}>
          <ExpandableBox title={t('NATIVE_WAITINGLIST_DISCLAIMER_TITLE')} expanded={false}>
            <Text tone="secondary">{t('NATIVE_WAITINGLIST_DISCLAIMER_TEXT')}</Text>
          </ExpandableBox>
        </ScrollView>
      )}
    </View>
  );
};

WaitingLists.navigatorOptions = createTopBar({
  title: 'NATIVE_PAGETITLE_WAITING_LIST',
  showClose: true,
});

export default WaitingLists;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.QV_LIGHT_BLUE },
  notes: {
    flexGrow: 0,
    maxHeight: '50%',
    paddingTop: 12,
    paddingHorizontal: 16,
    backgroundColor: colors.WHITE,
  },
});

import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import Pager, { type PagerHandle, PageTabs } from '#/components/layout/pager';
import { Page } from '#/components/page/Page';
import { createTopBar } from '#/config/createTopBar';
import type { PropsOf } from '#/config/ScreenProps';
import { closeNavigationButton } from '#/config/tabs';
import { colors } from '#/config/theme';
import type { BridgePass } from '#/models/trips/bridgePasses';

import { BridgePassActions } from './BridgePassActions';
import { BridgePassCard } from './BridgePassCard';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    ZIV_BOARDING_PASS: { zivData: readonly BridgePass[]; pnrCode: string };
  }
}

const BridgePasses = ({ zivData, pnrCode }: PropsOf<'ZIV_BOARDING_PASS'>) => {
  const pager = useRef<PagerHandle>(null);
  const [index, setIndex] = useState(0);
  const show = (next: number) => {
    setIndex(next);
    pager.current?.goTo(next);
  };
  const tabs = zivData.map(({ paxFullName, qrCode }) => ({ key: qrCode, name: paxFullName }));
  const pass = zivData[index];
  return (
    <Page
      scrollable={false}
      padded={false}
      header={
        tabs.length > 1 && (
          <View style={styles.tabs}>
            <PageTabs pages={tabs} index={index} onPress={show} />
          </View>
        )
      }
      footer={pass && <BridgePassActions pass={pass} pnrCode={pnrCode} />}
    >
      <Pager showsNeighbors ref={pager} index={index} onPageChange={setIndex}>
        {zivData.map((each) => (
          <BridgePassCard key={each.qrCode} pass={each} />
        ))}
      </Pager>
    </Page>
  );
};

BridgePasses.navigatorOptions = createTopBar({ title: 'NATIVE_ZIV_BOARDING_PASS_PAGE_TITLE' });
BridgePasses.navigatorStyle = { statusBarColor: colors.ZIV_PURPLE_DARK };
BridgePasses.navigatorButtons = {
  background: { color: colors.ZIV_PURPLE_LIGHT },
  rightButtons: [closeNavigationButton],
};

export default BridgePasses;

const styles = StyleSheet.create({ tabs: { backgroundColor: colors.ZIV_PURPLE_LIGHT } });

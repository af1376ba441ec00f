import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import Pager, { type PagerHandle, PageTabs } from '#/components/layout/pager';
import { screenBar } from '#/config/screenBar';
import type { PropsOf } from '#/config/ScreenProps';
import { closeNavigationButton } from '#/config/tabs';
import { colors } from '#/config/theme';
import type { BridgePass } from '#/models/trips/bridgePasses';

import { PassPage } from './PassPage';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    ZIV_BOARDING_PASS: { zivData: readonly BridgePass[]; pnrCode: string };
  }
}

/** The screen ZIV_BOARDING_PASS: the passes for the border bridge, one for each traveller. */
const BridgePasses = ({ zivData, pnrCode }: PropsOf<'ZIV_BOARDING_PASS'>) => {
  const pager = useRef<PagerHandle>(null);
  const [index, setIndex] = useState(0);
  const [hasWalletFailed, setWalletFailed] = useState(false);
  const show = (next: number) => {
    setIndex(next);
    pager.current?.goTo(next);
  };
  const tabs = zivData.map(({ paxFullName, qrCode }) => ({ key: qrCode, name: paxFullName }));
  return (
    <View style={styles.ground}>
      {tabs.length > 1 && <PageTabs pages={tabs} index={index} onPress={show} />}
      <Pager hasNeighbours ref={pager} index={index} onPage={setIndex}>
        {zivData.map((pass) => (
          <PassPage
            key={pass.qrCode}
            hasWalletFailed={hasWalletFailed}
            onWalletFailure={() => setWalletFailed(true)}
            pass={pass}
            pnrCode={pnrCode}
          />
        ))}
      </Pager>
    </View>
  );
};

BridgePasses.navigatorOptions = screenBar({ title: 'NATIVE_ZIV_BOARDING_PASS_PAGE_TITLE' });
BridgePasses.navigatorButtons = {
  background: { color: colors.ZIV_PURPLE_LIGHT },
  rightButtons: [closeNavigationButton],
};

export default BridgePasses;

const styles = StyleSheet.create({ ground: { flex: 1, backgroundColor: colors.ZIV_PURPLE_DARK } });

import { Image, ScrollView, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { ButtonAppleWallet } from '#/components/controls/button-apple-wallet';
import { Card } from '#/components/layout/card';
import { NEIGHBOUR_GAP } from '#/components/layout/pager';
import { useEndRoom } from '#/components/page/useEndRoom';
import { Text, useTexts } from '#/components/text';
import { colors } from '#/config/theme';
import { images } from '#/config/theme/images';
import type { BridgePass } from '#/models/trips/bridgePasses';
import { savePage, sharePage } from '#/platform/printing';
import { getPNRUIModelByPNRCode } from '#/store/api/reservationSelectors';
import type { RootState } from '#/store/asyncActions';

import { ExportButton } from '../shared/ExportButton';
import { useExport } from '../shared/useExport';
import { createPassPage, PAGE_SIZE } from './createPassPage';
import { QrCode } from './QrCode';
import { useBridgeWallet } from './useBridgeWallet';

interface Props {
  pass: BridgePass;
  pnrCode: string;
  /** The phone's wallet could not take a pass: each can be kept as a file instead. */
  hasWalletFailed: boolean;
  onWalletFailure: () => void;
}

/** One traveller's way over the bridge. */
export const PassPage = ({ pass, pnrCode, hasWalletFailed, onWalletFailure }: Props) => {
  const t = useTexts();
  const pnr = useSelector((state: RootState) => getPNRUIModelByPNRCode(state, pnrCode));
  const addToWallet = useBridgeWallet({ pass, pnr, onFailure: onWalletFailure });
  const { isWorking, notice, run } = useExport();
  const words = {
    title: t('NATIVE_ZIV_BOARDING_PASS_QR_TITLE'),
    name: pass.paxFullName,
    way: t(
      pass.isExitingTijuana
        ? 'NATIVE_ZIV_BOARDING_PASS_QR_NORTHBOUND'
        : 'NATIVE_ZIV_BOARDING_PASS_QR_SOUTHBOUND',
    ),
  };
  const endRoom = useEndRoom(16);
  const page = () => createPassPage(words, pass.qrCode);
  return (
    <ScrollView contentContainerStyle={[styles.page, endRoom]}>
      <Card padding={16} style={styles.card}>
        <View style={styles.logos}>
          <Image
            accessibilityLabel="Norvane"
            resizeMode="contain"
            source={images.NORVANE_LOGO_BOARDING_PASS}
            style={styles.logo}
          />
          <Image
            accessible={false}
            resizeMode="contain"
            source={images.ZIV_LOGO}
            style={styles.bridgeLogo}
          />
        </View>
        <View style={styles.rule} />
        <Text tone="quiet" center>
          {words.title}
        </Text>
        <Text variant="heading" center>
          {words.name}
        </Text>
        <Text center>{words.way}</Text>
        <QrCode accessibilityLabel={words.title} size={220} text={pass.qrCode} />
        <Text variant="caption" tone="quiet" center>
          {pass.qrCode}
        </Text>
      </Card>
      <View style={styles.buttons}>
        <View style={styles.button}>
          {addToWallet && !hasWalletFailed ? (
            <ButtonAppleWallet onPress={() => run(addToWallet)} />
          ) : (
            <ExportButton
              icon="DOWNLOAD"
              text="NATIVE_ZIV_DOWNLOAD_PASS"
              isWorking={isWorking}
              onPress={() => run(() => savePage('ZIV Pass', page(), PAGE_SIZE))}
            />
          )}
        </View>
        <View style={styles.button}>
          <ExportButton
            isWorking={isWorking}
            onPress={() => run(() => sharePage('ZIV Pass', page(), PAGE_SIZE))}
          />
        </View>
      </View>
      {notice}
    </ScrollView>
  );
};

const styles = StyleSheet.create({
  page: { gap: 16, paddingVertical: 16, paddingHorizontal: NEIGHBOUR_GAP / 2 },
  card: { alignItems: 'center', gap: 8 },
  logos: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    alignSelf: 'stretch',
  },
  logo: { width: 105, height: 16 },
  bridgeLogo: { width: 42, height: 26 },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
  // In large letters they stand below one another.
  button: { flexGrow: 1, flexBasis: 140 },
  rule: { alignSelf: 'stretch', height: 1, backgroundColor: colors.GREY_LIGHT_EXTRA },
});

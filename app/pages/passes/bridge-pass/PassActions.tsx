import { useState } from 'react';
import { View } from 'react-native';
import { useSelector } from 'react-redux';

import { ButtonAppleWallet } from '#/components/controls/button-apple-wallet';
import { roomForWords } from '#/components/layout/roomForWords';
import type { BridgePass } from '#/models/trips/bridgePasses';
import { savePage, sharePage } from '#/platform/printing';
import { getPNRUIModelByPNRCode } from '#/store/api/reservationSelectors';
import type { RootState } from '#/store/asyncActions';

import { ExportButton } from '../shared/ExportButton';
import { PassFooter } from '../shared/PassFooter';
import { useExport } from '../shared/useExport';
import { createPassPage, PAGE_SIZE } from './createPassPage';
import { useBridgeWallet } from './useBridgeWallet';
import { usePassWords } from './usePassWords';

/** Takes the pass in view out of the app: into the phone's wallet or its files, or to anywhere. */
export const PassActions = ({ pass, pnrCode }: { pass: BridgePass; pnrCode: string }) => {
  const pnr = useSelector((state: RootState) => getPNRUIModelByPNRCode(state, pnrCode));
  // Where the phone's wallet could not take a pass, each can be kept as a file instead.
  const [hasWalletFailed, setWalletFailed] = useState(false);
  const addToWallet = useBridgeWallet({ pass, pnr, onFailure: () => setWalletFailed(true) });
  const { isWorking, run } = useExport();
  const words = usePassWords(pass);
  const page = () => createPassPage(words, pass.qrCode);
  return (
    <PassFooter>
      <View style={roomForWords}>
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
      <View style={roomForWords}>
        <ExportButton
          isWorking={isWorking}
          onPress={() => run(() => sharePage('ZIV Pass', page(), PAGE_SIZE))}
        />
      </View>
    </PassFooter>
  );
};

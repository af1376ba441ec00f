import { useState } from 'react';
import { View } from 'react-native';
import { useSelector } from 'react-redux';

import { ButtonAppleWallet } from '#/components/controls/button-apple-wallet';
import { flexWithMinTextWidth } from '#/components/layout/flexWithMinTextWidth';
import type { BridgePass } from '#/models/trips/bridgePasses';
import { savePdf, sharePdf } from '#/platform/printing';
import type { RootState } from '#/store/asyncActions';
import { getPNRUIModelByPNRCode } from '#/store/trips/reservationSelectors';

import { ExportButton } from '../shared/ExportButton';
import { PassFooter } from '../shared/PassFooter';
import { useExport } from '../shared/useExport';
import { createPassHtml, PAGE_SIZE } from './createPassHtml';
import { useAddBridgePassToWallet } from './useAddBridgePassToWallet';
import { useBridgePassTexts } from './useBridgePassTexts';

export const BridgePassActions = ({ pass, pnrCode }: { pass: BridgePass; pnrCode: string }) => {
  const pnr = useSelector((state: RootState) => getPNRUIModelByPNRCode(state, pnrCode));
  // If the wallet could not add a pass, the user can save it as a file instead.
  const [hasWalletFailed, setHasWalletFailed] = useState(false);
  const addToWallet = useAddBridgePassToWallet({
    pass,
    pnr,
    onFailure: () => setHasWalletFailed(true),
  });
  const { isLoading, run } = useExport();
  const texts = useBridgePassTexts(pass);
  const createPage = () => createPassHtml(texts, pass.qrCode);
  return (
    <PassFooter>
      <View style={flexWithMinTextWidth}>
        {addToWallet && !hasWalletFailed ? (
          <ButtonAppleWallet onPress={() => run(addToWallet)} />
        ) : (
          <ExportButton
            icon="DOWNLOAD"
            text="NATIVE_ZIV_DOWNLOAD_PASS"
            isLoading={isLoading}
            onPress={() => run(() => savePdf('ZIV Pass', createPage(), PAGE_SIZE))}
          />
        )}
      </View>
      <View style={flexWithMinTextWidth}>
        <ExportButton
          isLoading={isLoading}
          onPress={() => run(() => sharePdf('ZIV Pass', createPage(), PAGE_SIZE))}
        />
      </View>
    </PassFooter>
  );
};

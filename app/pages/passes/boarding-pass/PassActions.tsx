import { Image, StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { ButtonAppleWallet } from '#/components/controls/button-apple-wallet';
import { Touchable } from '#/components/controls/touchable';
import { useTexts } from '#/components/text';
import { DeviceUtils } from '#/config/DeviceUtils';
import { images } from '#/config/theme/images';
import { getTrackEventBoardingPassDetailParams } from '#/flows/tracking/checkInTracking';
import type { BoardingPassUIModel } from '#/models/trips/BoardingPassUIModel';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import type { AppDispatch } from '#/store/asyncActions';
import { useConfig } from '#/store/storeHooks';
import { TrackingActions } from '#/store/tracking/TrackingActions';
import { getHasGoogleWallet } from '#/store/walletSwitches';

import { useAppleWallet } from '../shared/useAppleWallet';
import { ExportButton } from '../shared/ExportButton';
import { useExport } from '../shared/useExport';
import type { PassFacts } from './describePass';
import { formatPassTime } from './formatPassTime';
import { addToAppleWallet, addToGoogleWallet, sharePass } from './exportPass';

interface Props {
  pnrCode: string;
  legCode: string;
  pass: BoardingPassUIModel;
  facts: PassFacts;
  leg?: BookedLegUIModel | null;
  imageTrip?: string;
}

/** Takes a pass out of the app: into the phone's wallet, or as a PDF file to anywhere. */
export const PassActions = ({ pnrCode, legCode, pass, facts, leg, imageTrip }: Props) => {
  const t = useTexts();
  const dispatch = useDispatch<AppDispatch>();
  const { language, storefront } = useConfig();
  const hasAppleWallet = useAppleWallet();
  const hasGoogleWallet = useSelector(getHasGoogleWallet) && DeviceUtils.isAndroid;
  const { isWorking, notice, run } = useExport();

  const share = () => {
    if (leg) {
      const details = getTrackEventBoardingPassDetailParams({ action: 'share', legUIModel: leg });
      dispatch(TrackingActions.trackEventBoardingPassDetail(details));
    }
    const { departure, gate, hasChanged } = facts;
    const time = departure ? formatPassTime({ date: departure, storefront, language }) : '-';
    const news = hasChanged ? t('NATIVE_BOARDING_PASS_CHANGED', { time, gate }) : undefined;
    return run(() => sharePass(pass, pnrCode, news));
  };
  const addToApple = () =>
    run(() => addToAppleWallet(pass, () => dispatch(TrackingActions.trackEventAppleWallet())));
  const addToGoogle = () =>
    run(() => addToGoogleWallet({ pass, facts, pnrCode, legCode, language, imageTrip }));

  if (!facts.isMobile) return null;
  return (
    <View style={styles.column}>
      {hasAppleWallet && facts.fitsWallet && <ButtonAppleWallet onPress={addToApple} />}
      {hasGoogleWallet && facts.fitsWallet && (
        <Touchable accessibilityLabel="Google Wallet" onPress={addToGoogle} style={styles.google}>
          <Image
            resizeMode="contain"
            source={images[language === 'es' ? 'GOOGLE_WALLET_BUTTON_ES' : 'GOOGLE_WALLET_BUTTON']}
            style={styles.picture}
          />
        </Touchable>
      )}
      {pass.mobileBoardingPass && <ExportButton isWorking={isWorking} onPress={share} />}
      {notice}
    </View>
  );
};

const styles = StyleSheet.create({
  column: { gap: 12 },
  google: { alignSelf: 'center' },
  picture: { width: 200, height: 48 },
});

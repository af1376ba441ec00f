import { Image, StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { ButtonAppleWallet } from '#/components/controls/button-apple-wallet';
import Touchable from '#/components/controls/touchable/Touchable';
import { flexWithMinTextWidth } from '#/components/layout/flexWithMinTextWidth';
import { useTranslations } from '#/components/text';
import { DeviceUtils } from '#/config/DeviceUtils';
import { images } from '#/config/theme/images';
import { handleFormat } from '#/config/dates';
import { getTrackEventBoardingPassDetailParams } from '#/flows/tracking/checkInTracking';
import type { BoardingPassUIModel } from '#/models/trips/BoardingPassUIModel';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import type { AppDispatch } from '#/store/asyncActions';
import { useConfig } from '#/store/storeHooks';
import { TrackingActions } from '#/store/tracking/TrackingActions';
import { getHasGoogleWallet } from '#/store/walletFlags';

import { useAppleWallet } from '../shared/useAppleWallet';
import { ExportButton } from '../shared/ExportButton';
import { PassFooter } from '../shared/PassFooter';
import { useExport } from '../shared/useExport';
import type { PassDetails } from './passDetails';
import { addToAppleWallet, addToGoogleWallet, sharePass } from './exportPass';

interface Props {
  pnrCode: string;
  legCode: string;
  pass: BoardingPassUIModel;
  details: PassDetails;
  leg?: BookedLegUIModel | null;
  imageTrip?: string;
}

export const PassActions = ({ pnrCode, legCode, pass, details, leg, imageTrip }: Props) => {
  const t = useTranslations();
  const dispatch = useDispatch<AppDispatch>();
  const { language, storefront } = useConfig();
  const hasAppleWallet = useAppleWallet();
  const hasGoogleWallet = useSelector(getHasGoogleWallet) && DeviceUtils.isAndroid;
  const { isLoading, run } = useExport();

  const share = () => {
    if (leg) {
      const details = getTrackEventBoardingPassDetailParams({ action: 'share', legUIModel: leg });
      dispatch(TrackingActions.trackEventBoardingPassDetail(details));
    }
    const { departure, gate, hasChanged } = details;
    const time = departure ? handleFormat({ date: departure, storefront, language }) : '-';
    const changeNotice = hasChanged ? t('NATIVE_BOARDING_PASS_CHANGED', { time, gate }) : undefined;
    return run(() => sharePass(pass, pnrCode, changeNotice));
  };
  const addToApple = () =>
    run(() => addToAppleWallet(pass, () => dispatch(TrackingActions.trackEventAppleWallet())));
  const addToGoogle = () =>
    run(() => addToGoogleWallet({ pass, details, pnrCode, legCode, language, imageTrip }));

  return (
    <PassFooter>
      {hasAppleWallet && details.canAddToWallet && (
        <View style={flexWithMinTextWidth}>
          <ButtonAppleWallet onPress={addToApple} />
        </View>
      )}
      {hasGoogleWallet && details.canAddToWallet && (
        <Touchable accessibilityLabel="Google Wallet" onPress={addToGoogle} style={styles.google}>
          <Image
            resizeMode="contain"
            source={images[language === 'es' ? 'GOOGLE_WALLET_BUTTON_ES' : 'GOOGLE_WALLET_BUTTON']}
            style={styles.image}
          />
        </Touchable>
      )}
      {pass.mobileBoardingPass && <ExportButton isLoading={isLoading} onPress={share} />}
    </PassFooter>
  );
};

const styles = StyleSheet.create({
  google: { flexGrow: 1, flexBasis: 140, maxWidth: 200 },
  image: { width: '100%', height: 48 },
});

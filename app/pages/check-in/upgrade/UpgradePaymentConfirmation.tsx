import { useEffect } from 'react';
import { Image, ScrollView, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import Link from '#/components/controls/link/Link';
import AnimatedCachedImage from '#/components/layout/animated-cached-image/AnimatedCachedImage';
import Card from '#/components/layout/card/Card';
import { useTrackScreenView } from '#/components/page/useTrackScreenView';
import { FreezeWhenCovered } from '#/components/page/FreezeWhenCovered';
import { Text, useTranslations } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import { colors } from '#/config/theme';
import { images } from '#/config/theme/images';
import type { StepProps, StepPropsOf } from '#/flows/engine/FlowPassProps';
import { getConfirmedPurchases } from '#/models/cart/purchases';
import { useEffectEvent } from '#/platform/useEffectEvent';
import type { RootState } from '#/store/asyncActions';
import { getPNRUIModelByPNRCode } from '#/store/trips/reservationSelectors';

import { AfterUpgradeButton } from './AfterUpgradeButton';
import { CabinHeroImage } from './CabinHeroImage';
import { getFlightPremiumCabin, getCabinImage, getHighestCabin } from './cabins';
import { UpgradeReceipt } from './UpgradeReceipt';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    UPGRADE_PAYMENT_CONFIRMATION: StepProps & {
      pnrCode: string;
      isManaged?: boolean;
    };
  }
}

const UpgradePaymentConfirmation = (props: StepPropsOf<'UPGRADE_PAYMENT_CONFIRMATION'>) => {
  const { componentId, pnrCode, isManaged = false, onUpgradeSuccess } = props;
  const t = useTranslations();
  const { top, bottom } = useSafeAreaInsets();
  const pnr = useSelector((state: RootState) => getPNRUIModelByPNRCode(state, pnrCode));
  const confirmed = useSelector(({ confirmation }: RootState) => confirmation.confirmationModel);
  const hasReceipt = (confirmed?.cart.getCartTotal() ?? 0) > 0;
  useTrackScreenView('upgradePaymentConfirmation');
  const notifyOpener = useEffectEvent(() => onUpgradeSuccess?.());
  useEffect(() => notifyOpener(), []);

  const close = () =>
    isManaged ? NavigationService.dismissModal(componentId) : NavigationService.dismissAllModals();

  const upgrades = (confirmed ? getConfirmedPurchases(confirmed) : [])
    .flatMap(({ route, lines }) => lines.map((line) => ({ ...line, route })))
    .flatMap(({ upgradedFlight: flight, route, emdNumbers }) =>
      flight && pnr
        ? [{ flight, route, documents: emdNumbers, cabin: getFlightPremiumCabin(pnr, flight) }]
        : [],
    );
  const cabin = getHighestCabin(upgrades.map((upgrade) => upgrade.cabin));

  return (
    <FreezeWhenCovered>
      <View style={styles.page}>
        <ScrollView contentContainerStyle={[styles.content, { paddingBottom: bottom + 24 }]}>
          <CabinHeroImage cabin={cabin} />
          <Card style={styles.card}>
            <View style={[styles.disc, cabin === 'ALTIVA_ONE' && styles.ofOne]}>
              <AnimatedCachedImage
                source={getCabinImage(cabin, { width: IMAGE_SIZE, height: IMAGE_SIZE })}
                style={cabin === 'ALTIVA_ONE' ? styles.pictureOfOne : styles.image}
              />
              {cabin !== 'ALTIVA' && <Image source={images.CHECK_OK} style={styles.mark} />}
            </View>
            <Text variant="heading" level={1} center aria-live="polite">
              {t('NATIVE_CHECKIN_CONFIRMATION_MESSAGE')}
            </Text>
            {isManaged && confirmed && (
              <UpgradeReceipt confirmation={confirmed} upgrades={upgrades} />
            )}
            {hasReceipt && (
              <Link
                underline
                containerStyles={styles.receipt}
                onPress={() =>
                  NavigationService.push(componentId, {
                    screen: ScreenNames.PAYMENT_DETAILS,
                    passProps: { pnrCode },
                  })
                }
              >
                {t('NATIVE_CHECKIN_CONFIRMATION_DETAILS')}
              </Link>
            )}
            {!isManaged && <AfterUpgradeButton {...props} />}
          </Card>
        </ScrollView>
        <View style={[styles.done, { top: top + 8 }]}>
          <ButtonGeneral color="BLACK_60_ALPHA" onPress={close}>
            {t('NATIVE_UPGRADE_CONFIRMATION_DONE')}
          </ButtonGeneral>
        </View>
      </View>
    </FreezeWhenCovered>
  );
};

UpgradePaymentConfirmation.navigatorStyle = {
  navBarHidden: true,
  statusBarColor: colors.TRANSPARENT,
};

export default UpgradePaymentConfirmation;

const IMAGE_SIZE = 170;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.QV_BRAND_DARK_BLUE },
  content: { flexGrow: 1, gap: 16 },
  card: { alignItems: 'center', gap: 16, marginHorizontal: 16 },
  disc: { width: IMAGE_SIZE, height: IMAGE_SIZE, borderRadius: IMAGE_SIZE / 2 },
  ofOne: { alignItems: 'center', justifyContent: 'center', backgroundColor: '#F1EFFA' },
  image: { width: IMAGE_SIZE, height: IMAGE_SIZE, borderRadius: IMAGE_SIZE / 2 },
  pictureOfOne: { width: 140, height: 140, borderRadius: 70 },
  mark: { position: 'absolute', right: 0, bottom: 0, width: 50, height: 50 },
  done: { position: 'absolute', right: 16 },
  receipt: { minHeight: 44 },
});

import { Image, StyleSheet, View } from 'react-native';

import { ButtonGeneral } from '#/components/controls/button-general';
import { Card } from '#/components/layout/card';
import { Notice } from '#/components/page/Notice';
import { Text, useTexts } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import type { TranslationKey } from '#/config/texts/translationKeys';
import { colors } from '#/config/theme';
import { images } from '#/config/theme/images';
import { keyMirror } from '#/models/base/keyMirror';
import type { BridgePass } from '#/models/trips/bridgePasses';

export const ZIVBannerTypes = keyMirror(
  'BOOKING',
  'MY_TRIPS',
  'CONFIRMATION',
  'CONFIRMATION_QR_ERROR',
);
type BannerType = keyof typeof ZIVBannerTypes;

interface Words {
  title: TranslationKey;
  texts: readonly TranslationKey[];
  button: TranslationKey;
}

const words: Record<Exclude<BannerType, 'CONFIRMATION_QR_ERROR'>, Words> = {
  MY_TRIPS: {
    title: 'NATIVE_ZIV_MYB_BANNER_TITLE',
    texts: ['NATIVE_ZIV_MYB_BANNER_SUBTITLE'],
    button: 'NATIVE_ZIV_DOWNLOAD_BUTTON',
  },
  BOOKING: {
    title: 'NATIVE_ZIV_BOOKING_BANNER_TITLE',
    texts: [
      'NATIVE_ZIV_BOOKING_BANNER_STEP1',
      'NATIVE_ZIV_BOOKING_BANNER_STEP2',
      'NATIVE_ZIV_BOOKING_BANNER_NOTE',
    ],
    button: 'NATIVE_ZIV_BOOKING_DOWNLOAD_BUTTON',
  },
  CONFIRMATION: {
    title: 'NATIVE_ZIV_CONFIRMATION_BANNER_TITLE',
    texts: [],
    button: 'NATIVE_ZIV_DOWNLOAD_BUTTON',
  },
};

interface Props {
  bannerType: BannerType;
  zivData?: readonly BridgePass[];
  pnrCode: string;
}

/** Leads to the passes for the border bridge. */
export const CrossBorderExpressBanner = ({ bannerType, zivData = [], pnrCode }: Props) => {
  const t = useTexts();
  if (bannerType === 'CONFIRMATION_QR_ERROR') {
    return <Notice kind="warning">{t('NATIVE_ZIV_CONFIRMATION_ERROR_TITLE')}</Notice>;
  }
  const { title, texts, button } = words[bannerType];
  const open = () =>
    NavigationService.showModal({
      screen: ScreenNames.ZIV_BOARDING_PASS,
      passProps: { zivData, pnrCode },
    });
  return (
    <Card padding={16} style={styles.card}>
      <View style={styles.row}>
        <Image accessible={false} source={images.ZIV_BUTTON} style={styles.picture} />
        <View style={styles.texts}>
          <Text variant="title">{t(title)}</Text>
          {texts.map((key) => (
            <Text key={key} tone="quiet">
              {t(key)}
            </Text>
          ))}
        </View>
      </View>
      <ButtonGeneral type="outline" color="QV_LIGHT_BLUE" onPress={open}>
        {t(button)}
      </ButtonGeneral>
    </Card>
  );
};

const styles = StyleSheet.create({
  card: { gap: 12, borderWidth: 1, borderColor: colors.QV_PURPLE },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  picture: { width: 48, height: 48, borderRadius: 8 },
  texts: { flex: 1, gap: 4 },
});

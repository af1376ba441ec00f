import { Image, StyleSheet, View } from 'react-native';

import Markdown from '#/components/content/markdown/Markdown';
import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import Card from '#/components/layout/card/Card';
import { flexWithMinTextWidth } from '#/components/layout/flexWithMinTextWidth';
import { Notice } from '#/components/page/Notice';
import { Text, useTranslations, variants } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import type { TranslationKey } from '#/config/texts/translationKeys';
import { type ColorKey, colors, type GlyphName } from '#/config/theme';
import { images } from '#/config/theme/images';
import { keyMirror } from '#/models/base/keyMirror';
import { type BridgePass, getDirectionKey } from '#/models/trips/bridgePasses';

export const ZIVBannerTypes = keyMirror(
  'BOOKING',
  'MY_TRIPS',
  'CONFIRMATION',
  'CONFIRMATION_QR_ERROR',
);
type BannerType = keyof typeof ZIVBannerTypes;

interface BannerContent {
  title: TranslationKey;
  text?: TranslationKey;
  textsBelow?: readonly TranslationKey[];
  button: TranslationKey;
  icon: GlyphName;
  border: ColorKey;
}

const contentByType: Record<Exclude<BannerType, 'CONFIRMATION_QR_ERROR'>, BannerContent> = {
  MY_TRIPS: {
    title: 'NATIVE_ZIV_MYB_BANNER_TITLE',
    text: 'NATIVE_ZIV_MYB_BANNER_SUBTITLE',
    button: 'NATIVE_ZIV_DOWNLOAD_BUTTON',
    icon: 'DOWNLOAD',
    border: 'QV_PURPLE',
  },
  BOOKING: {
    title: 'NATIVE_ZIV_BOOKING_BANNER_TITLE',
    text: 'NATIVE_ZIV_BOOKING_BANNER_STEP1',
    textsBelow: ['NATIVE_ZIV_BOOKING_BANNER_STEP2', 'NATIVE_ZIV_BOOKING_BANNER_NOTE'],
    button: 'NATIVE_ZIV_BOOKING_DOWNLOAD_BUTTON',
    icon: 'PRINT',
    border: 'GREY_LIGHT_EXTRA',
  },
  CONFIRMATION: {
    title: 'NATIVE_ZIV_CONFIRMATION_BANNER_TITLE',
    button: 'NATIVE_ZIV_DOWNLOAD_BUTTON',
    icon: 'DOWNLOAD',
    border: 'TRANSPARENT',
  },
};

interface Props {
  bannerType: BannerType;
  zivData?: readonly BridgePass[];
  pnrCode: string;
}

export const CrossBorderExpressBanner = ({ bannerType, zivData = [], pnrCode }: Props) => {
  const t = useTranslations();
  if (bannerType === 'CONFIRMATION_QR_ERROR') {
    return <Notice kind="warning">{t('NATIVE_ZIV_CONFIRMATION_ERROR_TITLE')}</Notice>;
  }
  const { title, text, textsBelow = [], button, icon, border } = contentByType[bannerType];
  const [pass] = zivData;
  const open = () =>
    NavigationService.showModal({
      screen: ScreenNames.ZIV_BOARDING_PASS,
      passProps: { zivData, pnrCode },
    });
  const openButton = (
    <ButtonGeneral
      type="outline"
      color="QV_LIGHT_BLUE"
      icon={icon}
      iconColor="QV_LIGHT_BLUE"
      iconSize={16}
      iconLineHeight={20}
      onPress={open}
    >
      {t(button)}
    </ButtonGeneral>
  );
  return (
    <Card
      padding={12}
      color={colors.ZIV_LIGHT_GREY}
      style={[styles.card, { borderColor: colors[border] }]}
    >
      <View style={styles.row}>
        <Image accessible={false} source={images.ZIV_BUTTON} style={styles.image} />
        <View style={flexWithMinTextWidth}>
          <Markdown styles={{ paragraph: variants.strong, strong: styles.highlight }}>
            {t(title)}
          </Markdown>
          {!text && pass && <Text tone="secondary">{t(getDirectionKey(pass))}</Text>}
        </View>
        {!text && openButton}
      </View>
      {text && (
        <View style={styles.row}>
          <Text tone="secondary" style={flexWithMinTextWidth}>
            {t(text)}
          </Text>
          {openButton}
        </View>
      )}
      {textsBelow.map((key) => (
        <Text key={key} tone="secondary">
          {t(key)}
        </Text>
      ))}
    </Card>
  );
};

const styles = StyleSheet.create({
  card: { gap: 12, borderWidth: 1 },
  highlight: { color: colors.QV_RED },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 12 },
  image: { width: 48, height: 48, borderRadius: 8 },
});

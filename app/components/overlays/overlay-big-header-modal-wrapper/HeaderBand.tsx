import { Image, StyleSheet, View } from 'react-native';

import { Text, useTranslations } from '#/components/text';
import { colors, metrics } from '#/config/theme';
import { findImage, images } from '#/config/theme/images';

interface HeaderBandProps {
  title?: string;
  warningModal: boolean;
  customBackground?: string;
  isHavana: boolean;
}

const CubaNotice = () => {
  const t = useTranslations();
  return (
    <View style={styles.notice}>
      <Image source={images.QV_ICON_CUBAN_WARNING_MODAL} style={styles.noticeIcon} />
      <View style={styles.noticeTexts}>
        <Text variant="caption" tone="inverse">
          {t('TRANSACT_CC_HOME_TITLE_1')}
        </Text>
        <Text level={2} variant="title" tone="inverse">
          {t('INIT_CUBA_TRAVELING_CUBA')}
        </Text>
      </View>
    </View>
  );
};

export const HeaderBand = (props: HeaderBandProps) => {
  const { title, warningModal, customBackground, isHavana } = props;
  const defaultImage = warningModal ? images.WARNING_MODAL_HEADER : images.INFO_MODAL_HEADER;
  return (
    <View style={[styles.band, isHavana && styles.shortBand]}>
      <Image
        source={customBackground ? findImage(customBackground) : defaultImage}
        resizeMode="cover"
        style={styles.image}
      />
      {customBackground && <View style={[StyleSheet.absoluteFill, styles.darkening]} />}
      {isHavana ? (
        <CubaNotice />
      ) : (
        <Text level={2} variant="heading" tone="inverse" style={styles.title}>
          {title}
        </Text>
      )}
    </View>
  );
};

const { scaleCoefficient } = metrics;

const styles = StyleSheet.create({
  band: {
    minHeight: 186 * scaleCoefficient,
    justifyContent: 'center',
    alignItems: 'flex-start',
    overflow: 'hidden',
    backgroundColor: colors.QV_MEDIUM_BLUE,
  },
  shortBand: { minHeight: 81 * scaleCoefficient },
  image: { position: 'absolute', top: 0, left: 0, width: '100%', height: '100%' },
  darkening: { backgroundColor: colors.BLACK_40_ALPHA },
  title: {
    backgroundColor: colors.TRANSPARENT,
    paddingVertical: 20 * scaleCoefficient,
    paddingLeft: 20 * scaleCoefficient,
    paddingRight: 56 * scaleCoefficient,
  },
  notice: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: 20 * scaleCoefficient },
  noticeIcon: { width: 31 * scaleCoefficient, height: 31 * scaleCoefficient },
  noticeTexts: { marginLeft: 12 * scaleCoefficient },
});

import { memo } from 'react';
import { Image, StyleSheet, View } from 'react-native';

import Markdown from '#/components/content/markdown/Markdown';
import { useTranslations } from '#/components/text';
import { colors } from '#/config/theme';
import { images } from '#/config/theme/images';
import type { PremiumCabin } from '#/models/trips/getPremiumCabin';

import { getPremiumSeatImage } from './sectionTexts';

interface Props {
  cabin: PremiumCabin;
  aircraftType?: string | null;
  isFloating?: boolean;
}

export const CabinNote = memo(({ cabin, aircraftType, isFloating }: Props) => {
  const t = useTranslations();
  if (cabin === 'ALTIVA') return null;
  const isLight = cabin === 'ALTIVA_LIGHT';
  const imageKey = isLight ? 'ALTIVA_LIGHT_BLOCKED_SEAT' : getPremiumSeatImage(cabin, aircraftType);
  return (
    <View
      style={[styles.note, isLight && styles.light, isFloating && styles.floating]}
      pointerEvents="none"
    >
      <Image source={images[imageKey]} resizeMode="contain" style={styles.image} />
      <View style={styles.text}>
        <Markdown styles={markdownStyles}>
          {t(isLight ? 'NATIVE_VEZAVIZ_BANNER_TITLE' : 'NATIVE_VEZAVIZ_BANNER_TITLE_ALTIVA_ONE')}
        </Markdown>
      </View>
    </View>
  );
});

const markdownStyles = { strong: { color: colors.FARE_ALTIVA_PURPLE } };

const styles = StyleSheet.create({
  note: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginTop: 10,
    marginHorizontal: 10,
    paddingHorizontal: 12,
    paddingVertical: 6,
    borderWidth: 1,
    borderColor: colors.QV_PURPLE_ALPHA_30,
    borderRadius: 12,
    backgroundColor: colors.WHITE,
  },
  floating: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    zIndex: 1,
    boxShadow: '0 2px 12px rgba(12, 31, 63, 0.16)',
  },
  light: {
    borderColor: colors.ALTIVA_UPGRADE_BORDER,
    backgroundColor: colors.FARE_ALTIVA_LIGHT_BACKGROUND,
  },
  image: { width: 60, height: 48, borderRadius: 8 },
  text: { flex: 1 },
});

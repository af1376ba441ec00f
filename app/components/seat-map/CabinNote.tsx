import { memo } from 'react';
import { Image, StyleSheet, View } from 'react-native';

import { Markdown } from '#/components/content/markdown';
import { useTexts } from '#/components/text';
import { colors } from '#/config/theme';
import { images } from '#/config/theme/images';
import type { FrontCabin } from '#/models/trips/frontCabin';

const NOTES = {
  ALTIVA_LIGHT: { text: 'NATIVE_VEZAVIZ_BANNER_TITLE', picture: 'ALTIVA_LIGHT_BLOCKED_SEAT' },
  ALTIVA_ONE: {
    text: 'NATIVE_VEZAVIZ_BANNER_TITLE_ALTIVA_ONE',
    picture: 'ALTIVA_SEAT_AIRCRAFT_787_800',
  },
} as const;

/** What is special about the front cabin of this aircraft. */
export const CabinNote = memo(({ cabin }: { cabin: FrontCabin }) => {
  const t = useTexts();
  if (cabin === 'ALTIVA') return null;
  const { text, picture } = NOTES[cabin];
  return (
    <View style={[styles.note, cabin === 'ALTIVA_LIGHT' && styles.light]}>
      <Image source={images[picture]} resizeMode="contain" style={styles.picture} />
      <View style={styles.text}>
        <Markdown>{t(text)}</Markdown>
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  note: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginTop: 10,
    marginHorizontal: 10,
    paddingHorizontal: 12,
    borderRadius: 12,
    backgroundColor: colors.FARE_ALTIVA_BACKGROUND,
  },
  light: { backgroundColor: colors.FARE_ALTIVA_LIGHT_BACKGROUND },
  picture: { width: 60, height: 48 },
  text: { flex: 1 },
});

import { Image, ImageBackground, StyleSheet } from 'react-native';

import { Text, useTexts } from '#/components/text';
import { images } from '#/config/theme/images';

export const InsurerLogo = ({ width = 120 }: { width?: number }) => (
  <Image
    accessibilityLabel="travel shield"
    source={images.BOOKING_INTERNATIONAL_INSURANCE_LOGO}
    resizeMode="contain"
    style={{ width, height: 28 }}
  />
);

/** Who stands behind the insurance. */
export const Insurer = () => {
  const t = useTexts();
  return (
    <ImageBackground
      source={images.BOOKING_INTERNATIONAL_INSURANCE_HEADER}
      imageStyle={styles.picture}
      style={styles.band}
    >
      <Text variant="caption" tone="light">
        {t('NATIVE_BOOKING_TRAVELER_INSURANCE_POWERED_BY')}
      </Text>
      <InsurerLogo />
    </ImageBackground>
  );
};

const styles = StyleSheet.create({
  // Of a built-in picture else its upper left corner would be seen, in its own size.
  picture: { width: '100%', height: '100%' },
  band: { gap: 2, height: 96, overflow: 'hidden', padding: 16, borderRadius: 16 },
});

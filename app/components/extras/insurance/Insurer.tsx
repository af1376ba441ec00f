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
    <ImageBackground source={images.BOOKING_INTERNATIONAL_INSURANCE_HEADER} style={styles.picture}>
      <Text variant="caption" tone="light">
        {t('NATIVE_BOOKING_TRAVELER_INSURANCE_POWERED_BY')}
      </Text>
      <InsurerLogo />
    </ImageBackground>
  );
};

const styles = StyleSheet.create({
  picture: { gap: 2, height: 96, overflow: 'hidden', padding: 16, borderRadius: 16 },
});

import { Image, ScrollView, StyleSheet, View } from 'react-native';

import Card from '#/components/layout/card/Card';
import { NEIGHBOR_GAP } from '#/components/layout/pager';
import { Text } from '#/components/text';
import { colors } from '#/config/theme';
import { images } from '#/config/theme/images';
import type { BridgePass } from '#/models/trips/bridgePasses';

import { QrCode } from './QrCode';
import { useBridgePassTexts } from './useBridgePassTexts';

export const BridgePassCard = ({ pass }: { pass: BridgePass }) => {
  const { title, name, direction } = useBridgePassTexts(pass);
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <Card padding={16} style={styles.card}>
        <View style={styles.logos}>
          <Image
            accessibilityLabel="Norvane"
            resizeMode="contain"
            source={images.NORVANE_LOGO_BOARDING_PASS}
            style={styles.logo}
          />
          <Image
            accessible={false}
            resizeMode="contain"
            source={images.ZIV_LOGO}
            style={styles.bridgeLogo}
          />
        </View>
        <View style={styles.rule} />
        <Text tone="secondary" center>
          {title}
        </Text>
        <Text variant="heading" center>
          {name}
        </Text>
        <Text center>{direction}</Text>
        <QrCode accessibilityLabel={title} size={220} text={pass.qrCode} />
        <Text variant="caption" tone="secondary" center>
          {pass.qrCode}
        </Text>
      </Card>
    </ScrollView>
  );
};

const styles = StyleSheet.create({
  page: { paddingVertical: 16, paddingHorizontal: NEIGHBOR_GAP / 2 },
  card: { alignItems: 'center', gap: 8 },
  logos: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    alignSelf: 'stretch',
  },
  logo: { width: 105, height: 16 },
  bridgeLogo: { width: 42, height: 26 },
  rule: { alignSelf: 'stretch', height: 1, backgroundColor: colors.GREY_LIGHT_EXTRA },
});

import { memo } from 'react';
import { Image, StyleSheet, View } from 'react-native';

import { Text } from '#/components/text';
import { metrics } from '#/config/theme';

import AnimatedBannerImage from './AnimatedBannerImage';
import { type Banner, getImageSource } from './banners';

interface Props {
  banner: Banner;
  index: number;
  isCurrent: boolean;
}

const BannerPage = memo(({ banner, index, isCurrent }: Props) => {
  const pretitle = banner.onboarding_pretitle?.trim();
  const title = banner.onboardingtitle?.trim();
  const description = banner.onboardingdescription?.trim();
  return (
    <View style={styles.page}>
      <View style={styles.texts}>
        {pretitle ? (
          <View style={styles.pretitleBox}>
            <Text variant="lead" tone="inverse" center>
              {pretitle}
            </Text>
          </View>
        ) : null}
        {title ? (
          <Text level={2} variant="title" size={30} tone="inverse" center>
            {title}
          </Text>
        ) : null}
        {description ? (
          <Text variant="lead" size={18} tone="inverse" center>
            {description}
          </Text>
        ) : null}
      </View>
      <View style={styles.images}>
        {banner.onboardingimages ? (
          banner.onboardingimages.map((animatedImage, position) => (
            <AnimatedBannerImage
              key={position}
              animatedImage={animatedImage}
              pageIndex={index}
              isCurrent={isCurrent}
            />
          ))
        ) : (
          <Image
            accessible={false}
            source={getImageSource(banner.onboardingimage)}
            resizeMode="contain"
            style={styles.image}
          />
        )}
      </View>
    </View>
  );
});

export default BannerPage;

export const BAR_HEIGHT = metrics.height * 0.12;

const styles = StyleSheet.create({
  page: { flex: 1, paddingTop: 24, paddingHorizontal: 24, paddingBottom: BAR_HEIGHT + 48 },
  texts: { flexGrow: 4, flexShrink: 0, alignItems: 'center', justifyContent: 'center', gap: 12 },
  pretitleBox: {
    paddingVertical: 6,
    paddingHorizontal: 16,
    borderRadius: 16,
    backgroundColor: 'rgba(255, 255, 255, 0.1)',
  },
  images: { flex: 6, minHeight: 0 },
  image: { width: '100%', height: '100%' },
});

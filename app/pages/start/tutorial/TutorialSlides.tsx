import type { ReactNode } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { CustomHeaderImage } from '#/components/layout/CustomHeaderImage';
import Pager from '#/components/layout/pager';
import { ScrollViewIndicator } from '#/components/layout/ScrollViewIndicator';
import { Text, useTranslations } from '#/components/text';
import { metrics } from '#/config/theme';

import type { TutorialPage } from './tutorialPages';

interface Props {
  pages: readonly TutorialPage[];
  currentIndex: number;
  onPageChange: (index: number) => void;
  lastSlideFooter?: ReactNode;
}

const IMAGE_SIZE = { width: metrics.width, height: (metrics.width * 680) / 900 };

const TutorialSlides = ({ pages, currentIndex, onPageChange, lastSlideFooter }: Props) => {
  const t = useTranslations();
  const { top } = useSafeAreaInsets();
  return (
    <>
      <Pager onPageChange={onPageChange}>
        {pages.map(({ key, title, description, src, bgColor }, index) => (
          <View
            key={key}
            style={[styles.slide, { paddingTop: 72 + top, backgroundColor: bgColor }]}
            aria-hidden={index !== currentIndex}
          >
            <View style={[IMAGE_SIZE, styles.image]}>
              {index === currentIndex && (
                <CustomHeaderImage
                  baseComponent={Image}
                  source={src}
                  resizeMode="contain"
                  {...IMAGE_SIZE}
                />
              )}
            </View>
            <View style={styles.text}>
              <Text level={2} variant="display" tone="inverse" center>
                {t(title)}
              </Text>
              <Text variant="lead" tone="inverse" center>
                {t(description)}
              </Text>
            </View>
            {index === pages.length - 1 && lastSlideFooter}
          </View>
        ))}
      </Pager>
      <ScrollViewIndicator currentIndex={currentIndex} numPages={pages.length} />
    </>
  );
};

export default TutorialSlides;

const styles = StyleSheet.create({
  slide: { flex: 1, paddingBottom: 88 },
  image: { flexShrink: 1 },
  text: {
    marginTop: 16,
    marginBottom: 'auto',
    marginHorizontal: 16,
    padding: 20,
    gap: 8,
    borderRadius: 16,
    backgroundColor: 'rgba(8, 23, 48, 0.35)',
  },
});

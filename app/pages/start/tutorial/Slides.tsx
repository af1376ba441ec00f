import type { ReactNode } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { CustomHeaderImage } from '#/components/layout/custom-header-image';
import Pager from '#/components/layout/pager';
import ScrollViewIndicator from '#/components/layout/scroll-view-indicator';
import { colors, fonts, metrics } from '#/config/theme';
import TranslateManager from '#/config/TranslateManager';

import type { TutorialPage } from './tutorialPages';

interface Props {
  pages: readonly TutorialPage[];
  currentIndex: number;
  onPage: (index: number) => void;
  /** Stands on the last slide. */
  ending?: ReactNode;
}

const PICTURE = { width: metrics.width, height: (metrics.width * 680) / 900 };

/** The slides of the tutorial. Only the one in view moves. */
const Slides = ({ pages, currentIndex, onPage, ending }: Props) => {
  const { top } = useSafeAreaInsets();
  return (
    <>
      <Pager onPage={onPage}>
        {pages.map(({ key, title, description, src, bgColor }, index) => (
          <View
            key={key}
            style={[styles.slide, { paddingTop: 72 + top, backgroundColor: bgColor }]}
            aria-hidden={index !== currentIndex}
          >
            <View style={[PICTURE, styles.picture]}>
              {index === currentIndex && (
                <CustomHeaderImage
                  baseComponent={Image}
                  source={src}
                  resizeMode="contain"
                  {...PICTURE}
                />
              )}
            </View>
            <View style={styles.words}>
              <Text role="heading" style={styles.title}>
                {TranslateManager.get(title)}
              </Text>
              <Text style={styles.description}>{TranslateManager.get(description)}</Text>
            </View>
            {index === pages.length - 1 && ending}
          </View>
        ))}
      </Pager>
      <ScrollViewIndicator currentIndex={currentIndex} numPages={pages.length} />
    </>
  );
};

export default Slides;

const styles = StyleSheet.create({
  slide: { flex: 1, paddingBottom: 88 },
  picture: { flexShrink: 1 },
  // The ground darkens the slide's colour as far as white words need it.
  words: {
    marginTop: 16,
    marginBottom: 'auto',
    marginHorizontal: 16,
    padding: 20,
    gap: 8,
    borderRadius: 16,
    backgroundColor: 'rgba(8, 23, 48, 0.35)',
  },
  title: {
    textAlign: 'center',
    color: colors.WHITE,
    fontFamily: fonts.NEUEHAASUNICAPRO_LIGHT,
    fontSize: 28,
  },
  description: {
    textAlign: 'center',
    color: colors.WHITE,
    fontFamily: fonts.NEUEHAASUNICAPRO_REGULAR,
    fontSize: metrics.fontMedium,
    lineHeight: metrics.fontMedium * 1.4,
  },
});

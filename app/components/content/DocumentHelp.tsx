import { Image, StyleSheet } from 'react-native';

import Markdown from '#/components/content/markdown/Markdown';
import { Page } from '#/components/page/Page';
import { useTranslations } from '#/components/text';
import { colors, fonts, metrics } from '#/config/theme';
import { type ImageKey, images } from '#/config/theme/images';
import type { TranslationKey } from '#/config/texts/translationKeys';

interface Props {
  content: readonly ({ text: TranslationKey } | { image: ImageKey })[];
}

export const DocumentHelp = ({ content }: Props) => {
  const t = useTranslations();
  return (
    <Page background="white">
      {content.map((item) =>
        'text' in item ? (
          <Markdown key={item.text} styles={{ paragraph: styles.text, heading: styles.title }}>
            {t(item.text)}
          </Markdown>
        ) : (
          <Image
            key={item.image}
            accessible={false}
            source={images[item.image]}
            resizeMode="contain"
            style={styles.image}
          />
        ),
      )}
    </Page>
  );
};

const scaled = metrics.getScaledRoundedValue;

const styles = StyleSheet.create({
  title: {
    color: colors.QV_BRAND_BLUE,
    fontFamily: fonts.NEUEHAASUNICAPRO_MEDIUM,
    fontSize: metrics.fontMedium,
    textAlign: 'center',
  },
  text: {
    color: colors.GREY,
    fontFamily: fonts.NEUEHAASUNICAPRO_REGULAR,
    fontSize: metrics.fontSmall,
    textAlign: 'center',
  },
  image: { width: '100%', height: scaled(215) },
});

/*
 * Renders a coloured band with a title and introduction text, and under it a box that can be
 * collapsed, holding the requirements as Markdown. It takes no props: the wording comes from
 * translations, and whether the box is open is left to CollapsibleSummaryBox.
 */
import { Image, StyleSheet, View } from 'react-native';

import Markdown from '#/components/content/markdown/Markdown';
import { CollapsibleSummaryBox } from '#/components/form/collapsible-summary';
import { Text, useTranslations } from '#/components/text';
import { colors, metrics } from '#/config/theme';
import { images } from '#/config/theme/images';

export const AttestationIntroduction = () => {
  const t = useTranslations();
  // Passed to the box as an element rather than a string, so that the flag can sit beside the
  // text. The flag is decorative and hidden from screen readers.
  const title = (
    <View style={styles.title}>
      <Image source={images.US} accessible={false} style={styles.flag} />
      <Text variant="title" style={styles.titleText}>
        {t('NATIVE_ATTESTATION_REQUIREMENTS_TITLE')}
      </Text>
    </View>
  );
  return (
    <View style={styles.introduction}>
      <View style={styles.band}>
        <Text variant="heading" tone="inverse" level={1}>
          {t('NATIVE_ATTESTATION_PASSENGER_DECLARATION_EXPORT_TITLE')}
        </Text>
        <Text tone="inverse">{t('NATIVE_ATTESTATION_INTRODUCTION')}</Text>
      </View>
      <View style={styles.requirements}>
        <CollapsibleSummaryBox title={title}>
          <View style={styles.text}>
            <Markdown>{t('NATIVE_ATTESTATION_REQUIREMENTS')}</Markdown>
          </View>
        </CollapsibleSummaryBox>
      </View>
    </View>
  );
};

const { padding } = metrics;

/**
 * The negative margins on introduction cancel a parent's padding of the same size, so the
 * backgrounds reach its edges; band and requirements then add that padding back around their own
 * content.
 */
const styles = StyleSheet.create({
  introduction: { marginTop: -padding, marginHorizontal: -padding },
  band: { gap: 4, padding, backgroundColor: colors.QV_LIGHT_BLUE_ALT },
  requirements: {
    paddingHorizontal: padding,
    paddingVertical: 4,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: colors.GREY_LIGHT,
    backgroundColor: colors.WHITE,
  },
  title: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  flag: { width: metrics.scale(40), height: metrics.scale(40) },
  text: { paddingBottom: 12 },
  titleText: { flex: 1 },
});

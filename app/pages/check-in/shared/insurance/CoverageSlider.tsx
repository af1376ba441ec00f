import { Image, StyleSheet, View } from 'react-native';

import Markdown from '#/components/content/markdown/Markdown';
import { IconBaggage, IconDoctor, IconPlane } from '#/components/controls/svg-icons';
import Card from '#/components/layout/card/Card';
import { Carousel } from '#/components/layout/pager';
import { removeBoldMarkup, Text, useTranslations } from '#/components/text';
import type { KeyEnding } from '#/config/texts/translationKeys';
import { type ColorKey, colors, metrics } from '#/config/theme';
import { images } from '#/config/theme/images';

type TextKeySuffix = KeyEnding<'NATIVE_PI_'>;
interface Row {
  icon: typeof IconPlane;
  title?: TextKeySuffix;
  /** For domestic flights, "_NAT" is added to the key. */
  text: 'BI_BENEFIT1' | 'BI_BENEFIT2' | 'BI_BENEFIT3' | `${'PI' | 'II'}_BENEFIT${1 | 2}`;
}

interface Table {
  title: TextKeySuffix;
  headerColor: ColorKey;
  rows: readonly Row[];
}

const TABLES: readonly Table[] = [
  {
    title: 'PI_TITLE',
    headerColor: 'QV_LIGHT_GREEN',
    rows: [
      { icon: IconBaggage, title: 'II_SUBTITLE1', text: 'PI_BENEFIT1' },
      { icon: IconPlane, title: 'II_SUBTITLE2', text: 'PI_BENEFIT2' },
    ],
  },
  {
    title: 'BI_TITLE',
    headerColor: 'QV_LIGHTER_GRAY',
    rows: [
      { icon: IconDoctor, text: 'BI_BENEFIT1' },
      { icon: IconBaggage, title: 'I_SUBTITLE1', text: 'BI_BENEFIT2' },
      { icon: IconPlane, title: 'I_SUBTITLE2', text: 'BI_BENEFIT3' },
    ],
  },
  {
    title: 'II_TITLE',
    headerColor: 'QV_LIGHT_BLUE_ULTRA',
    rows: [
      { icon: IconBaggage, title: 'III_SUBTITLE1', text: 'II_BENEFIT1' },
      { icon: IconPlane, title: 'III_SUBTITLE2', text: 'II_BENEFIT2' },
    ],
  },
];

const CoverageCard = ({
  title,
  headerColor,
  rows,
  isDomestic,
}: Table & { isDomestic: boolean }) => {
  const t = useTranslations();
  return (
    <Card padding={0} style={styles.card}>
      <View style={[styles.band, { backgroundColor: colors[headerColor] }]}>
        <Text variant="title" level={3}>
          {removeBoldMarkup(t(`NATIVE_PI_${title}`))}
        </Text>
      </View>
      {rows.map(({ icon: Icon, title: heading, text }) => (
        <View key={text} style={styles.row}>
          <Icon />
          <View style={styles.text}>
            {heading && (
              <Text variant="caption" tone="secondary">
                {removeBoldMarkup(t(`NATIVE_PI_${heading}`))}
              </Text>
            )}
            <Markdown>{t(isDomestic ? `NATIVE_PI_${text}_NAT` : `NATIVE_PI_${text}`)}</Markdown>
          </View>
        </View>
      ))}
    </Card>
  );
};

export const CoverageSlider = ({ isDomestic }: { isDomestic: boolean }) => {
  const t = useTranslations();
  const title = t('NATIVE_PI_INFO_TITLE');
  return (
    <View style={styles.slider}>
      <View style={styles.header}>
        <Image source={images.BOOKING_TRAVEL_INSURANCE_SHIELD} style={styles.image} />
        <Text variant="heading" level={2} style={styles.text}>
          {title}
        </Text>
      </View>
      <Markdown>{t('NATIVE_PI_INFO_DESC')}</Markdown>
      <Carousel isFullBleed name={title}>
        {TABLES.map((table) => (
          <CoverageCard key={table.title} {...table} isDomestic={isDomestic} />
        ))}
      </Carousel>
    </View>
  );
};

const styles = StyleSheet.create({
  slider: { gap: 12 },
  header: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  image: { width: 64, height: 64 },
  card: {
    flexGrow: 1,
    gap: 12,
    paddingBottom: 16,
    borderWidth: 1,
    borderColor: colors.GREY_LIGHT_EXTRA,
  },
  band: {
    paddingHorizontal: 16,
    paddingVertical: 12,
    borderTopLeftRadius: metrics.borderRadius,
    borderTopRightRadius: metrics.borderRadius,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 16 },
  text: { flex: 1 },
});

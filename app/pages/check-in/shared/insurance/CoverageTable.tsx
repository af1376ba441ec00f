import { StyleSheet, View } from 'react-native';

import { Markdown } from '#/components/content/markdown';
import { IconBaggage, IconDoctor, IconPlane } from '#/components/controls/svg-icons';
import { plain } from '#/components/extras/insurance/titles';
import { Card } from '#/components/layout/card';
import { Text, useTexts } from '#/components/text';
import type { KeyEnding } from '#/config/texts/translationKeys';

type Key = KeyEnding<'NATIVE_PI_'>;
interface Row {
  icon: typeof IconPlane;
  title?: Key;
  /** At home the same key ends in "_NAT". */
  text: 'BI_BENEFIT1' | 'BI_BENEFIT2' | 'BI_BENEFIT3' | `${'PI' | 'II'}_BENEFIT${1 | 2}`;
}

const CARDS: readonly { title: Key; rows: readonly Row[] }[] = [
  {
    title: 'PI_TITLE',
    rows: [
      { icon: IconBaggage, title: 'II_SUBTITLE1', text: 'PI_BENEFIT1' },
      { icon: IconPlane, title: 'II_SUBTITLE2', text: 'PI_BENEFIT2' },
    ],
  },
  {
    title: 'BI_TITLE',
    rows: [
      { icon: IconDoctor, text: 'BI_BENEFIT1' },
      { icon: IconBaggage, title: 'I_SUBTITLE1', text: 'BI_BENEFIT2' },
      { icon: IconPlane, title: 'I_SUBTITLE2', text: 'BI_BENEFIT3' },
    ],
  },
  {
    title: 'II_TITLE',
    rows: [
      { icon: IconBaggage, title: 'III_SUBTITLE1', text: 'II_BENEFIT1' },
      { icon: IconPlane, title: 'III_SUBTITLE2', text: 'II_BENEFIT2' },
    ],
  },
];

/** What each kind of insurance pays, and how much. */
export const CoverageTable = ({ isDomestic }: { isDomestic: boolean }) => {
  const t = useTexts();
  return CARDS.map(({ title, rows }) => (
    <Card key={title} padding={16} style={styles.card}>
      <Text variant="title" level={3}>
        {plain(t(`NATIVE_PI_${title}`))}
      </Text>
      {rows.map(({ icon: Picture, title: heading, text }) => (
        <View key={text} style={styles.row}>
          <Picture />
          <View style={styles.words}>
            {heading && (
              <Text variant="caption" tone="quiet">
                {plain(t(`NATIVE_PI_${heading}`))}
              </Text>
            )}
            <Markdown>{t(isDomestic ? `NATIVE_PI_${text}_NAT` : `NATIVE_PI_${text}`)}</Markdown>
          </View>
        </View>
      ))}
    </Card>
  ));
};

const styles = StyleSheet.create({
  card: { gap: 12 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  words: { flex: 1 },
});

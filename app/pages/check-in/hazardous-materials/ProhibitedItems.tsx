import { StyleSheet, View } from 'react-native';

import Markdown from '#/components/content/markdown/Markdown';
import Icon from '#/components/controls/icon/Icon';
import Link from '#/components/controls/link/Link';
import Card from '#/components/layout/card/Card';
import { Text, useTranslations, variants } from '#/components/text';
import type { KeyEnding } from '#/config/texts/translationKeys';
import type { GlyphName } from '#/config/theme';
import { openUrl } from '#/platform/open-url';

type Item = KeyEnding<'NATIVE_HAZARDOUS_MATERIALS_ITEM_'>;

const items: readonly (readonly [item: Item, icon: GlyphName])[] = [
  ['FLAMMABLE', 'FIRE'],
  ['CHEMICALS', 'CHEMICALS'],
  ['CORROSIVE', 'ACID'],
  ['EXPLOSIVE', 'EXPLOSIVE'],
  ['GAS', 'SPRAY_CAN'],
  ['INFECTIOUS', 'INFECTIOS'],
  ['MAGNETIC', 'MAGNETIC'],
  ['RADIOACTIVE', 'RADIOACTIVE'],
  ['TOXIC', 'DEATH'],
  ['BATTERY', 'BATTERY'],
];

export const ProhibitedItems = () => {
  const t = useTranslations();
  return (
    <>
      <Text variant="heading" level={1}>
        {t('NATIVE_HAZARDOUS_MATERIALS_TITLE')}
      </Text>
      <Card style={styles.list}>
        {items.map(([item, icon]) => (
          <View key={item} style={styles.row}>
            <View style={styles.icon}>
              <Icon name={icon} size={24} lineHeight={30} color="QV_LIGHT_BLUE" />
            </View>
            <View style={styles.text}>
              <Text>{t(`NATIVE_HAZARDOUS_MATERIALS_ITEM_${item}`)}</Text>
              {item === 'BATTERY' && (
                <Markdown styles={{ paragraph: variants.caption }}>
                  {t('NATIVE_HAZARDOUS_MATERIALS_ITEM_BATTERY_DESCRIPTION')}
                </Markdown>
              )}
            </View>
          </View>
        ))}
        <Link underline onPress={() => openUrl(t('NATIVE_HAZARDOUS_MATERIALS_MORE_INFO_URL'))}>
          {t('NATIVE_HAZARDOUS_MATERIALS_MORE_INFO')}
        </Link>
      </Card>
    </>
  );
};

const styles = StyleSheet.create({
  list: { gap: 12 },
  row: { flexDirection: 'row', gap: 12 },
  icon: { width: 32, alignItems: 'center' },
  text: { flex: 1, justifyContent: 'center', gap: 4 },
});

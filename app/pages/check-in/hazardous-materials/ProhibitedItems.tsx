import { StyleSheet, Text, View } from 'react-native';

import { Markdown } from '#/components/content/markdown';
import { Icon } from '#/components/controls/icon';
import { Link } from '#/components/controls/link';
import { Card } from '#/components/layout/card';
import { colors, fonts, metrics } from '#/config/theme';
import TranslateManager from '#/config/TranslateManager';
import { openAddress } from '#/platform/open-address';

import { prohibitedItems } from './prohibitedItems';

/** What may not travel, and where to read more. */
export const ProhibitedItems = () => (
  <Card>
    {prohibitedItems.map(({ glyph, size, text }) => (
      <View key={text} style={styles.row}>
        <View style={styles.icon}>
          <Icon name={glyph} size={size} lineHeight={30} color="QV_LIGHT_BLUE" />
        </View>
        <View style={styles.texts}>
          <Text style={styles.text}>
            {TranslateManager.get(`NATIVE_HAZARDOUS_MATERIALS_ITEM_${text}`)}
          </Text>
          {text === 'BATTERY' && (
            <Markdown styles={{ paragraph: styles.description }}>
              {TranslateManager.get('NATIVE_HAZARDOUS_MATERIALS_ITEM_BATTERY_DESCRIPTION')}
            </Markdown>
          )}
        </View>
      </View>
    ))}
    <Link
      underline
      onPress={() => openAddress(TranslateManager.get('NATIVE_HAZARDOUS_MATERIALS_MORE_INFO_URL'))}
    >
      {TranslateManager.get('NATIVE_HAZARDOUS_MATERIALS_MORE_INFO')}
    </Link>
  </Card>
);

const { scale } = metrics;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', paddingVertical: 6 },
  icon: { width: scale(45), alignItems: 'center' },
  texts: { flex: 1, justifyContent: 'center', gap: 4 },
  text: {
    color: colors.QV_BRAND_BLUE,
    fontFamily: fonts.NEUEHAASUNICAPRO_REGULAR,
    fontSize: scale(16),
    lineHeight: scale(21),
  },
  description: { fontSize: metrics.fontXXSmall },
});

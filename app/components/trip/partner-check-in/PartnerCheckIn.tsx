import { StyleSheet, View } from 'react-native';

import { Markdown } from '#/components/content/markdown';
import { Icon } from '#/components/controls/icon';
import { Touchable } from '#/components/controls/touchable';
import { colors } from '#/config/theme';
import { openAddress } from '#/platform/open-address';

import type { PartnerNotice } from './partnerNotice';

/** Names the airline that checks the travellers in. A press anywhere opens its site in the browser. */
export const PartnerCheckIn = ({ text, link }: PartnerNotice) => (
  <Touchable accessibilityRole="link" onPress={() => openAddress(link)} style={styles.notice}>
    <View style={styles.words}>
      <Markdown styles={{ strong: styles.site }}>{text}</Markdown>
    </View>
    <Icon name="EXTERNAL" color="QV_LIGHT_BLUE" size={18} lineHeight={20} />
  </Touchable>
);

const styles = StyleSheet.create({
  notice: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 48 },
  words: { flex: 1 },
  site: { color: colors.QV_LIGHT_BLUE, textDecorationLine: 'underline' },
});

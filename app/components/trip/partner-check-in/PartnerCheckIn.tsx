import { StyleSheet, Text } from 'react-native';

import Markdown, { type MarkdownNode } from '#/components/content/markdown/Markdown';
import Touchable from '#/components/controls/touchable/Touchable';
import Card from '#/components/layout/card/Card';
import { softShadow } from '#/components/layout/card/softShadow';
import { colors, fonts } from '#/config/theme';
import { openUrl } from '#/platform/open-url';

import type { PartnerNotice } from './partnerNotice';

/** Shows "delta" for "https://www.delta.com/checkin". */
const SiteName = ({ text = '' }: MarkdownNode) => (
  <Text style={styles.site}>{text.replace(/https?:\/\/|www\./gi, '').split('.')[0]}</Text>
);

export const PartnerCheckIn = ({ text, link }: PartnerNotice) => (
  <Touchable accessibilityRole="link" onPress={() => openUrl(link)}>
    <Card padding={16} style={softShadow}>
      <Markdown styles={{ paragraph: styles.text }} rules={{ link: SiteName, strong: SiteName }}>
        {text}
      </Markdown>
    </Card>
  </Touchable>
);

const styles = StyleSheet.create({
  text: { textAlign: 'center' },
  site: {
    color: colors.BLUE_SECONDARY,
    fontFamily: fonts.NEUEHAASUNICAPRO_BOLD,
    textDecorationLine: 'underline',
  },
});

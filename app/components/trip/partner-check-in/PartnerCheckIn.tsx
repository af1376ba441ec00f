import { StyleSheet } from 'react-native';

import Markdown from '#/components/content/markdown/Markdown';
import Touchable from '#/components/controls/touchable/Touchable';
import Card from '#/components/layout/card/Card';
import { softShadow } from '#/components/layout/card/softShadow';
import { colors, fonts } from '#/config/theme';
import { openUrl } from '#/platform/open-url';

import type { PartnerNotice } from './partnerNotice';

export const PartnerCheckIn = ({ text, link }: PartnerNotice) => (
  <Touchable accessibilityRole="link" onPress={() => openUrl(link)}>
    <Card padding={16} style={softShadow}>
      <Markdown styles={{ paragraph: styles.text, strong: styles.site }}>{text}</Markdown>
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

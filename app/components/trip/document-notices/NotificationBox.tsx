import { Image, StyleSheet, View } from 'react-native';

import Link from '#/components/controls/link/Link';
import Card from '#/components/layout/card/Card';
import { softShadow } from '#/components/layout/card/softShadow';
import { LiveRegion, Text } from '#/components/text';
import { colors } from '#/config/theme';
import { images } from '#/config/theme/images';

interface Props {
  title: string;
  bodyText: string;
  linkText: string;
  onPressLink: () => unknown;
}

export const NotificationBox = ({ title, bodyText, linkText, onPressLink }: Props) => (
  <LiveRegion role="alert" message={`${title}. ${bodyText}`}>
    <Card padding={0} style={[softShadow, styles.box]}>
      <View style={styles.strip}>
        <Image accessible={false} source={images.ALERT_YELLOW} style={styles.icon} />
        <Text variant="strong" style={styles.title}>
          {title}
        </Text>
      </View>
      <View style={styles.body}>
        <Text>{bodyText}</Text>
        <Link onPress={onPressLink}>{linkText}</Link>
      </View>
    </Card>
  </LiveRegion>
);

const styles = StyleSheet.create({
  box: { overflow: 'hidden' },
  strip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 16,
    paddingVertical: 10,
    backgroundColor: colors.QV_LIGHT_BLUE_ULTRA,
  },
  icon: { width: 15, height: 15 },
  title: { flex: 1 },
  body: { alignItems: 'flex-start', gap: 4, paddingHorizontal: 16, paddingVertical: 10 },
});

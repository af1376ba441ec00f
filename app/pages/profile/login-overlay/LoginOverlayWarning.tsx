import { StyleSheet } from 'react-native';

import Icon from '#/components/controls/icon/Icon';
import { TransitionView } from '#/components/page/motion/TransitionView';
import { LiveRegion, Text } from '#/components/text';
import { colors, metrics } from '#/config/theme';

export const LoginOverlayWarning = ({ message }: { message: string }) => (
  <LiveRegion role="alert" message={message}>
    <TransitionView from={{ opacity: 0 }} to={{ opacity: 1 }} duration={250} style={styles.row}>
      <Icon name="WARNING" color="QV_BRAND_BLUE" size={26} lineHeight={26} style={styles.icon} />
      <Text variant="caption" style={styles.message}>
        {message}
      </Text>
    </TransitionView>
  </LiveRegion>
);

const scaled = metrics.getScaledRoundedValue;

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    marginBottom: scaled(23),
    paddingVertical: scaled(12),
    paddingHorizontal: scaled(20),
    borderRadius: 12,
    backgroundColor: colors.QV_YELLOW,
  },
  icon: { marginRight: scaled(15) },
  message: { flex: 1 },
});

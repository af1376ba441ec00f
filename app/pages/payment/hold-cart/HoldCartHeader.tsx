import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import Icon from '#/components/controls/icon/Icon';
import Touchable from '#/components/controls/touchable/Touchable';
import { Text, useTranslations } from '#/components/text';
import { colors, metrics } from '#/config/theme';

export const HoldCartHeader = ({ onPress }: { onPress: () => unknown }) => {
  const t = useTranslations();
  const { top } = useSafeAreaInsets();
  return (
    <View style={[styles.bar, { paddingTop: top }]}>
      <View style={styles.content}>
        <Icon name="ARROW_DOWN" color="QV_LIGHT_BLUE" size={14} lineHeight={20} />
        <Text variant="title" level={1}>
          {t('NATIVE_BOOKING_CART_PAGE_TITLE')}
        </Text>
      </View>
      {/* Lies above the title, so that the title stays a heading for screen readers. */}
      <Touchable
        accessibilityLabel={t('NATIVE_BUTTON_CLOSE')}
        onPress={onPress}
        style={StyleSheet.absoluteFill}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  bar: {
    backgroundColor: colors.WHITE,
    boxShadow: '0 2px 12px rgba(12, 31, 63, 0.08)',
    zIndex: 1,
  },
  content: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    minHeight: 56,
    paddingHorizontal: metrics.padding,
  },
});

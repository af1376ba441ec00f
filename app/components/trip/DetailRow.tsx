import { StyleSheet } from 'react-native';

import Icon from '#/components/controls/icon/Icon';
import Touchable from '#/components/controls/touchable/Touchable';
import { Text, type TextTone } from '#/components/text';
import { showNoInternetMessage } from '#/config/showNoInternetMessage';
import type { GlyphName } from '#/config/theme';
import { useIsOnline } from '#/store/storeHooks';

interface Props {
  icon?: GlyphName;
  children: string;
  tone?: TextTone;
  onPress: () => unknown;
  isLink?: boolean;
  requireInternet?: boolean;
}

export const DetailRow = (props: Props) => {
  const { icon, children, tone, onPress, isLink = false, requireInternet = false } = props;
  const isOnline = useIsOnline();
  const isOffline = requireInternet && !isOnline;
  return (
    <Touchable
      accessibilityRole={isLink ? 'link' : 'button'}
      onPress={isOffline ? showNoInternetMessage : onPress}
      style={styles.row}
    >
      {icon && (
        <Icon name={icon} color={isOffline ? 'GREY' : 'QV_LIGHT_BLUE'} size={20} lineHeight={22} />
      )}
      <Text variant="strong" tone={isOffline ? 'secondary' : tone} style={styles.label}>
        {children}
      </Text>
      {isOffline ? (
        <Icon name="OFFLINE" color="GREY" size={16} lineHeight={22} />
      ) : (
        <Icon name="CHEVRON_RIGHT" color="GREY" size={12} lineHeight={22} />
      )}
    </Touchable>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 48, paddingVertical: 8 },
  label: { flex: 1 },
});

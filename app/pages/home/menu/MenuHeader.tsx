import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import ButtonIcon from '#/components/controls/button-icon/ButtonIcon';
import Icon from '#/components/controls/icon/Icon';
import { getGreetingKey } from '#/components/account/splash-profile/greeting';
import { Text, useTranslations } from '#/components/text';
import { colors, metrics } from '#/config/theme';

interface Props {
  userName: string;
  onClose: () => void;
}

export const MenuHeader = ({ userName, onClose }: Props) => {
  const t = useTranslations();
  const { top } = useSafeAreaInsets();
  return (
    <View style={[styles.header, { paddingTop: top + 4 }]}>
      <View style={styles.titleRow}>
        <Text level={2} variant="title" tone="inverse" style={styles.title}>
          {t('NATIVE_MENU_ITEM_MAIN_MENU')}
        </Text>
        <ButtonIcon icon="CROSS" fontSize={17} lineHeight={17} onPress={onClose} />
      </View>
      <View style={styles.separator} />
      <View style={styles.person}>
        <View style={styles.logo}>
          <Icon name="LOGO" color="QV_LIGHT_BLUE" size={22} lineHeight={24} />
        </View>
        <View style={styles.text}>
          {userName ? (
            <>
              <View style={styles.greetingRow}>
                <Icon name="SUN" color="QV_YELLOW" size={14} lineHeight={16} />
                <Text tone="inverse">{t(getGreetingKey())}</Text>
              </View>
              <Text variant="heading" tone="inverse">
                {userName}
              </Text>
            </>
          ) : (
            <Text variant="heading" tone="inverse">
              {t(getGreetingKey())}
            </Text>
          )}
        </View>
      </View>
    </View>
  );
};

const scaled = metrics.getScaledRoundedValue;
const LOGO_SIZE = scaled(45);

const styles = StyleSheet.create({
  header: { paddingBottom: 16, paddingHorizontal: 16, backgroundColor: colors.QV_BRAND_BLUE },
  titleRow: { flexDirection: 'row', alignItems: 'center', minHeight: 44 },
  title: { flex: 1 },
  separator: { height: StyleSheet.hairlineWidth, backgroundColor: colors.WHITE_50_ALPHA },
  person: { flexDirection: 'row', alignItems: 'center', gap: 12, marginTop: 16 },
  logo: {
    width: LOGO_SIZE,
    height: LOGO_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: LOGO_SIZE / 2,
    backgroundColor: colors.WHITE,
  },
  text: { flex: 1, gap: 2 },
  greetingRow: { flexDirection: 'row', alignItems: 'center', gap: 6 },
});

import { StyleSheet, View } from 'react-native';

import Icon from '#/components/controls/icon/Icon';
import { Text, useTranslations } from '#/components/text';

export const FavoriteReminder = () => {
  const t = useTranslations();
  return (
    <View style={styles.line}>
      <Icon name="INFO" size={18} lineHeight={20} color="QV_LIGHT_BLUE" />
      <Text style={styles.text}>
        {t('NATIVE_MY_PAYMENT_METHODS_FAVORITE_REMINDER_NOTIFICATION')}
      </Text>
    </View>
  );
};

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  text: { flex: 1 },
});

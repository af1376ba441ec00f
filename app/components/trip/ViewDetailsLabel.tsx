import { StyleSheet, View } from 'react-native';

import Icon from '#/components/controls/icon/Icon';
import { Text, useTranslations } from '#/components/text';

/** Only a label: the card around it opens the details. */
export const ViewDetailsLabel = () => {
  const t = useTranslations();
  return (
    <View style={styles.icon}>
      <Text variant="strong" tone="link">
        {t('NATIVE_COMP_CARDTRIPINFO_DETAILS')}
      </Text>
      <Icon name="CHEVRON_RIGHT" size={12} lineHeight={20} color="QV_LIGHT_BLUE" />
    </View>
  );
};

const styles = StyleSheet.create({ icon: { flexDirection: 'row', gap: 6 } });

import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import Icon from '#/components/controls/icon/Icon';
import Touchable from '#/components/controls/touchable/Touchable';
import Card from '#/components/layout/card/Card';
import { Text, useTranslations } from '#/components/text';

import { CoverageSlider } from './CoverageSlider';

export const Coverage = ({ isDomestic }: { isDomestic: boolean }) => {
  const t = useTranslations();
  const [isOpen, setIsOpen] = useState(false);
  return (
    <Card paddingHorizontal={16} paddingVertical={4} style={styles.card}>
      <Touchable aria-expanded={isOpen} onPress={() => setIsOpen(!isOpen)} style={styles.row}>
        <Text variant="strong" style={styles.title}>
          {t('NATIVE_PI_INFO_COVERAGE_TITLE')}
        </Text>
        <Text tone="link">
          {t(isOpen ? 'NATIVE_ANCILLARY_HIDE_INFO' : 'NATIVE_ANCILLARY_SHOW_INFO')}
        </Text>
        <View style={isOpen && styles.up}>
          <Icon name="ARROW_DOWN" color="QV_LIGHT_BLUE" size={12} lineHeight={20} />
        </View>
      </Touchable>
      {isOpen && <CoverageSlider isDomestic={isDomestic} />}
    </Card>
  );
};

const styles = StyleSheet.create({
  card: { overflow: 'hidden' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 44 },
  title: { flex: 1 },
  up: { transform: [{ rotate: '180deg' }] },
});

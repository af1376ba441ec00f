import { StyleSheet, View } from 'react-native';

import Touchable from '#/components/controls/touchable/Touchable';
import { Text } from '#/components/text';
import { colors } from '#/config/theme';

interface Props {
  labels: readonly string[];
  selected: number;
  onSelect: (index: number) => void;
}

export const LegalTabs = ({ labels, selected, onSelect }: Props) => (
  <View role="tablist" style={styles.strip}>
    {labels.map((label, index) => (
      <Touchable
        key={label}
        role="tab"
        aria-selected={index === selected}
        onPress={() => onSelect(index)}
        style={[styles.tab, index === selected && styles.selectedTab]}
      >
        <Text
          variant="strong"
          tone={index === selected ? 'link' : 'default'}
          center
          maxFontSizeMultiplier={1.2}
        >
          {label}
        </Text>
      </Touchable>
    ))}
  </View>
);

const styles = StyleSheet.create({
  strip: {
    flexDirection: 'row',
    paddingTop: 8,
    paddingHorizontal: 8,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.GREY_LIGHT,
  },
  tab: {
    flex: 1,
    minHeight: 48,
    justifyContent: 'center',
    padding: 8,
    borderBottomWidth: 3,
    borderBottomColor: colors.TRANSPARENT,
  },
  selectedTab: { borderBottomColor: colors.QV_LIGHT_BLUE },
});

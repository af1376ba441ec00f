import { StyleSheet, Text, View } from 'react-native';

import { colors, fonts, type GlyphName, metrics } from '#/config/theme';
import type { TranslationKey } from '#/config/texts/translationKeys';
import TranslateManager from '#/config/TranslateManager';

import { Icon } from '#/components/controls/icon';
import { Toggle } from '#/components/controls/toggle';

export interface NotificationSectionProps {
  /** Keys of the texts. */
  title: TranslationKey;
  desc?: TranslationKey;
  iconName: GlyphName;
  value: boolean;
  onValueChange: (value: boolean) => void;
  switchDisabled?: boolean;
}

/** A switch for something that one wants to be told about. */
const NotificationSection = ({
  title,
  desc,
  iconName,
  value,
  onValueChange,
  switchDisabled = false,
}: NotificationSectionProps) => {
  const label = TranslateManager.get(title);
  return (
    <View style={styles.row}>
      <Icon name={iconName} size={scaled(20)} lineHeight={scaled(22)} color="QV_LIGHT_BLUE" />
      <View style={styles.texts}>
        <Text style={styles.title}>{label}</Text>
        {desc && <Text style={styles.description}>{TranslateManager.get(desc)}</Text>}
      </View>
      <Toggle
        accessibilityLabel={label}
        disabled={switchDisabled}
        onValueChange={onValueChange}
        value={value}
      />
    </View>
  );
};

const scaled = metrics.getScaledRoundedValue;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: scaled(12), minHeight: 44 },
  texts: { flex: 1 },
  title: {
    color: colors.QV_BRAND_BLUE,
    fontFamily: fonts.NEUEHAASUNICAPRO_MEDIUM,
    fontSize: metrics.fontSmall,
  },
  description: {
    color: colors.GREY,
    fontFamily: fonts.NEUEHAASUNICAPRO_REGULAR,
    fontSize: metrics.fontXXSmall,
  },
});

export default NotificationSection;

import { StyleSheet, View } from 'react-native';

import type { GlyphName } from '#/config/theme';
import type { TranslationKey } from '#/config/texts/translationKeys';

import { usePushEnabled } from '#/components/account/usePushEnabled';
import Icon from '#/components/controls/icon/Icon';
import { Toggle } from '#/components/controls/toggle';
import { NameAndDetail, useTranslations } from '#/components/text';

interface NotificationSectionProps {
  /** Keys of the texts. */
  title: TranslationKey;
  /** What the switch still does while it is on and the phone shows no alerts. */
  mutedTitle?: TranslationKey;
  desc?: TranslationKey;
  /** Which of several things, for those who hear only the switch. */
  subject?: string;
  iconName: GlyphName;
  value: boolean;
  onValueChange: (value: boolean) => void;
  switchDisabled?: boolean;
}

/** A switch for something that one wants to be told about. */
export const NotificationSection = ({
  title,
  mutedTitle = title,
  desc,
  subject,
  iconName,
  value,
  onValueChange,
  switchDisabled = false,
}: NotificationSectionProps) => {
  const t = useTranslations();
  // The airline sends alerts also to a phone that shows none.
  const [hasPush] = usePushEnabled(value && !switchDisabled);
  const isMuted = value && hasPush === false;
  const label = t(isMuted ? mutedTitle : title);
  const detail = isMuted ? 'NATIVE_NOTIFICATIONS_OFF' : desc;
  return (
    <View style={styles.row}>
      <Icon name={iconName} size={20} lineHeight={22} color="QV_LIGHT_BLUE" />
      <NameAndDetail name={label} detail={detail && t(detail)} style={styles.texts} />
      <Toggle
        accessibilityLabel={subject ? `${label}, ${subject}` : label}
        disabled={switchDisabled}
        onValueChange={onValueChange}
        value={value}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 44 },
  texts: { flex: 1 },
});

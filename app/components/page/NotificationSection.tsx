import { StyleSheet, View } from 'react-native';

import type { GlyphName } from '#/config/theme';
import type { TranslationKey } from '#/config/texts/translationKeys';

import { usePushEnabled } from '#/components/account/usePushEnabled';
import Icon from '#/components/controls/icon/Icon';
import { Toggle } from '#/components/controls/toggle';
import { NameAndDetail, useTranslations } from '#/components/text';

interface NotificationSectionProps {
  title: TranslationKey;
  /** Replaces `title` while the toggle is on, but the device blocks notifications. */
  mutedTitle?: TranslationKey;
  desc?: TranslationKey;
  /** Added to the screen reader's label if several toggles have the same title. */
  subject?: string;
  iconName: GlyphName;
  value: boolean;
  onValueChange: (value: boolean) => void;
  switchDisabled?: boolean;
}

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
  // The server can have a subscription although the device blocks notifications.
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

import { StyleSheet, View } from 'react-native';

import { IconCardAltiva } from '#/components/controls/svg-icons';
import { LiveRegion, Text, TextLink, useTranslations } from '#/components/text';
import { colors } from '#/config/theme';

export const UnderageNotice = ({ onShowSite }: { onShowSite: () => void }) => {
  const t = useTranslations();
  const title = t('NATIVE_UNDERAGE_USER_POPUP_TITLE');
  return (
    <LiveRegion role="alert" message={title} style={styles.notice}>
      <View style={styles.header}>
        <IconCardAltiva />
        <Text variant="strong" style={styles.title}>
          {title}
        </Text>
      </View>
      <Text tone="secondary">
        {t('NATIVE_UNDERAGE_USER_POPUP_BODY')}{' '}
        <TextLink onPress={onShowSite}>{t('NATIVE_UNDERAGE_USER_POPUP_PRIMARY_BUTTON')}</TextLink>
      </Text>
    </LiveRegion>
  );
};

const styles = StyleSheet.create({
  notice: {
    gap: 8,
    marginBottom: 30,
    padding: 16,
    borderRadius: 16,
    backgroundColor: colors.LAVENDER_BLUSH,
  },
  header: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  title: { flexShrink: 1 },
});

import { StyleSheet, View } from 'react-native';

import Touchable from '#/components/controls/touchable/Touchable';
import { VisualChecked } from '#/components/form/VisualChecked';
import { Text, useTranslations } from '#/components/text';
import { colors } from '#/config/theme';

import type { DocumentSlot } from '../shared/profileSections';
import { EditLink } from './ProfileSectionCard';
import { ProfileSectionSummary } from './ProfileSectionSummary';

const titles = {
  passport: 'NATIVE_PRO_APP_TRAVELDOCS_PASSPORT1',
  passport2: 'NATIVE_PRO_APP_TRAVELDOCS_PASSPORT2',
  visa: 'NATIVE_PRO_APP_TRAVELDOCS_VISA1',
  visa2: 'NATIVE_PRO_APP_TRAVELDOCS_VISA2',
} as const;

interface Props extends DocumentSlot {
  selection?: { isMain: boolean; onSelect: () => unknown };
}

export const DocumentPreview = ({ kind, suffix, selection }: Props) => {
  const t = useTranslations();
  const section = `${kind}${suffix}` as const;
  const title = t(titles[section]);
  return (
    <View>
      <View style={styles.header}>
        {selection ? (
          <Touchable
            role="radio"
            aria-checked={selection.isMain}
            accessibilityLabel={title}
            onPress={selection.onSelect}
            style={styles.selection}
          >
            <VisualChecked radio checked={selection.isMain} width={22} height={22} />
            <Text variant="strong">{title}</Text>
            {selection.isMain && (
              <View style={styles.tag}>
                <Text variant="caption" tone="link">
                  {t('NATIVE_PRO_APP_TRAVELDOCS_MAIN_DOCUMENT')}
                </Text>
              </View>
            )}
          </Touchable>
        ) : (
          <View style={styles.selection}>
            <Text variant="strong">{title}</Text>
          </View>
        )}
        <EditLink section={section} name={title} />
      </View>
      <ProfileSectionSummary section={section} />
    </View>
  );
};

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 44 },
  selection: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 44 },
  tag: {
    paddingHorizontal: 8,
    paddingVertical: 2,
    borderRadius: 12,
    backgroundColor: colors.QV_LIGHT_BLUE_ULTRA,
  },
});

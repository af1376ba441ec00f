import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import Icon from '#/components/controls/icon/Icon';
import Link from '#/components/controls/link/Link';
import { getHitSlop } from '#/components/controls/touchable/getHitSlop';
import Card from '#/components/layout/card/Card';
import { Text, useTranslations } from '#/components/text';
import type { TranslationKey } from '#/config/texts/translationKeys';
import { PressArea } from '#/platform/touch';

import type { ProfileSection } from '../shared/profileSections';
import { isSectionComplete } from '../shared/travelerValidation';
import { ProfileSectionSummary } from './ProfileSectionSummary';
import { useTraveler } from './TravelerContext';

interface TitleProps {
  title: TranslationKey;
  isComplete: boolean;
  level?: 2 | 3;
  children?: ReactNode;
}

export const SectionTitle = ({ title, isComplete, level = 2, children }: TitleProps) => {
  const t = useTranslations();
  return (
    <View style={styles.title}>
      {isComplete && <Icon name="CHECK_FULL" size={16} lineHeight={22} color="QV_GREEN" />}
      <Text variant={level === 2 ? 'title' : 'strong'} level={level} style={styles.name}>
        {t(title)}
      </Text>
      {children}
    </View>
  );
};

interface EditProps {
  section: ProfileSection;
  name: string;
}

export const EditLink = ({ section, name }: EditProps) => {
  const t = useTranslations();
  const { edit } = useTraveler();
  const label = t('NATIVE_PRO_APP_TRAVELDOCS_MODAL_EDIT');
  return (
    <Link
      fontWeight="MEDIUM"
      accessibilityLabel={`${label}: ${name}`}
      onPress={() => edit(section)}
    >
      {label}
    </Link>
  );
};

interface Props {
  section: 'personal' | 'contact' | 'emergencyContact';
  title: TranslationKey;
}

export const ProfileSectionCard = ({ section, title }: Props) => {
  const t = useTranslations();
  const { values, errors, edit } = useTraveler();
  return (
    <Card padding={16}>
      <PressArea
        accessible={false}
        tabIndex={-1}
        hitSlop={getHitSlop(TITLE_HEIGHT)}
        onPress={() => edit(section)}
      >
        <SectionTitle title={title} isComplete={isSectionComplete(section, values, errors)}>
          <EditLink section={section} name={t(title)} />
        </SectionTitle>
      </PressArea>
      <ProfileSectionSummary section={section} />
    </Card>
  );
};

const TITLE_HEIGHT = 32;

const styles = StyleSheet.create({
  title: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: TITLE_HEIGHT },
  name: { flex: 1 },
});

import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icon } from '#/components/controls/icon';
import { Link } from '#/components/controls/link';
import { slopFor } from '#/components/controls/touchable/hitSlop';
import { Card } from '#/components/layout/card';
import { Text, useTexts } from '#/components/text';
import type { TranslationKey } from '#/config/texts/translationKeys';
import { PressArea } from '#/platform/touch';

import type { TravelerPart } from '../shared/travelerParts';
import { isPartRight } from '../shared/travelerValidation';
import { Summary } from './Summary';
import { useTraveler } from './TravelerContext';

interface TitleProps {
  title: TranslationKey;
  isComplete: boolean;
  level?: 2 | 3;
  children?: ReactNode;
}

/** A name, marked once all below it is complete. */
export const BoxTitle = ({ title, isComplete, level = 2, children }: TitleProps) => {
  const t = useTexts();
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
  part: TravelerPart;
  /** Of what is edited. */
  name: string;
}

export const EditLink = ({ part, name }: EditProps) => {
  const t = useTexts();
  const { edit } = useTraveler();
  const label = t('NATIVE_PRO_APP_TRAVELDOCS_MODAL_EDIT');
  return (
    <Link fontWeight="MEDIUM" accessibilityLabel={`${label}: ${name}`} onPress={() => edit(part)}>
      {label}
    </Link>
  );
};

interface Props {
  part: 'personal' | 'contact' | 'emergencyContact';
  title: TranslationKey;
}

/** A part of the traveller: what is known, and the way to change it. */
export const PartBox = ({ part, title }: Props) => {
  const t = useTexts();
  const { values, errors, edit } = useTraveler();
  return (
    <Card padding={16}>
      {/* The keyboard and screen readers have the link in it. */}
      <PressArea
        accessible={false}
        tabIndex={-1}
        hitSlop={slopFor(TITLE_HEIGHT)}
        onPress={() => edit(part)}
      >
        <BoxTitle title={title} isComplete={isPartRight(part, values, errors)}>
          <EditLink part={part} name={t(title)} />
        </BoxTitle>
      </PressArea>
      <Summary part={part} />
    </Card>
  );
};

const TITLE_HEIGHT = 32;

const styles = StyleSheet.create({
  title: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: TITLE_HEIGHT },
  name: { flex: 1 },
});

import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import Markdown from '#/components/content/markdown/Markdown';
import Link from '#/components/controls/link/Link';
import {
  IconNoProtectionRed,
  IconProtection,
  IconProtectionWhite,
} from '#/components/controls/svg-icons';
import Touchable from '#/components/controls/touchable/Touchable';
import { CheckboxRow } from '#/components/extras/CheckboxRow';
import {
  setAllCovers,
  type Cover,
  type CoverCode,
  getCoverTotal,
  getProtection,
  getShownCovers,
  type InsuredTraveler,
  type Protection,
  toggleCover,
} from '#/models/rules/covers';
import { CoverName } from '#/components/extras/insurance/CoverName';
import { PROTECTION_TITLES } from '#/components/extras/insurance/insuranceTitles';
import { VisualChecked } from '#/components/form/VisualChecked';
import Card from '#/components/layout/card/Card';
import { Text, type TextTone, useTranslations, variants } from '#/components/text';
import { MessageFormat } from '#/config/MessageFormat';
import type { TranslationKey } from '#/config/texts/translationKeys';
import { colors } from '#/config/theme';

interface Props {
  insured: InsuredTraveler;
  isDomestic: boolean;
  onChange: (insured: InsuredTraveler) => void;
}

const BADGES: Record<'none' | 'some' | 'full', { icon: typeof IconProtection; tone: TextTone }> = {
  none: { icon: IconNoProtectionRed, tone: 'error' },
  some: { icon: IconProtection, tone: 'success' },
  full: { icon: IconProtectionWhite, tone: 'inverse' },
};

const ProtectionBadge = ({ protection }: { protection: Protection }) => {
  const t = useTranslations();
  const look = protection === 'none' || protection === 'full' ? protection : 'some';
  const { icon: Shield, tone } = BADGES[look];
  return (
    <View style={[styles.badge, styles[look]]} aria-live="polite">
      <Shield width={14} height={16} />
      <Text variant="caption" tone={tone}>
        {t(PROTECTION_TITLES[protection])}
      </Text>
    </View>
  );
};

const getCoverageTextKey = (
  covers: readonly Pick<Cover, 'code'>[],
  isDomestic: boolean,
): TranslationKey | undefined => {
  const hasAny = (...codes: CoverCode[]) => covers.some(({ code }) => codes.includes(code));
  if (hasAny('SDE', 'SEP')) return isDomestic ? 'NATIVE_PI_BA_DESC_DOMESTIC' : 'NATIVE_PI_DESC';
  if (!hasAny('SXC', 'SXP')) return undefined;
  return isDomestic ? 'NATIVE_PI_CA_DESC_DOMESTIC' : 'NATIVE_PI_CA_INT_DESC';
};

interface AllCoversRowProps {
  insured: InsuredTraveler;
  onPress: (isSelected: boolean) => void;
}

const AllCoversRow = ({ insured, onPress }: AllCoversRowProps) => {
  const t = useTranslations();
  const unpaidCovers = getShownCovers(insured).filter(({ isPaid }) => !isPaid);
  const hasAll = unpaidCovers.every(({ isSelected }) => isSelected);
  const isPaid = unpaidCovers.length === 0;
  const isChecked = hasAll || (getProtection(insured) !== 'none' && 'mixed');
  return (
    <View style={styles.top}>
      <Touchable
        role="checkbox"
        aria-checked={isChecked}
        aria-label={`${insured.name}: ${t('NATIVE_PI_ALL_COVERS')}`}
        disabled={isPaid}
        onPress={() => onPress(!hasAll)}
        style={styles.everything}
      >
        <VisualChecked
          square
          checked={isChecked}
          disabled={isPaid}
          color={isPaid ? 'green' : 'blue'}
          width={22}
          height={22}
        />
        <Text variant="title" style={styles.name}>
          {insured.name}
        </Text>
      </Touchable>
      <Text variant="figure">{MessageFormat.formatCurrency(getCoverTotal([insured]))}</Text>
    </View>
  );
};

export const TravelerCovers = ({ insured, isDomestic, onChange }: Props) => {
  const t = useTranslations();
  const [isOpen, setIsOpen] = useState(true);
  const covers = getShownCovers(insured);
  const coverage = getCoverageTextKey(covers, isDomestic);
  const toggle = t(isOpen ? 'NATIVE_PI_HIDE_OPTIONS' : 'NATIVE_PI_SHOW_OPTIONS');
  return (
    <Card role="group" aria-label={insured.name} padding={16} style={styles.card}>
      <AllCoversRow
        insured={insured}
        onPress={(isSelected) => {
          setIsOpen(true);
          onChange(setAllCovers(insured, isSelected));
        }}
      />
      <View style={styles.state}>
        <ProtectionBadge protection={getProtection(insured)} />
        <Link
          underline
          accessibilityLabel={`${toggle}: ${insured.name}`}
          onPress={() => setIsOpen(!isOpen)}
        >
          {toggle}
        </Link>
      </View>
      {isOpen && coverage && (
        <Markdown styles={{ paragraph: variants.caption }}>{t(coverage)}</Markdown>
      )}
      {isOpen &&
        covers.map(({ code, price, isPaid, isSelected }) => (
          <CheckboxRow
            key={code}
            name={<CoverName code={code} />}
            detail={
              isPaid ? t('NATIVE_MYB_ANCILLARIES_PRI_PAID') : MessageFormat.formatCurrency(price)
            }
            isChecked={isPaid || isSelected}
            isLocked={isPaid}
            onPress={() => onChange(toggleCover(insured, code))}
          />
        ))}
    </Card>
  );
};

const styles = StyleSheet.create({
  card: { gap: 4 },
  top: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  everything: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 44 },
  name: { flex: 1 },
  state: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 8,
    paddingBottom: 8,
  },
  badge: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: 8,
    paddingVertical: 3,
    borderWidth: 1,
    borderRadius: 8,
  },
  none: { borderColor: colors.QV_RED },
  some: { borderColor: colors.QV_GREEN },
  full: { borderColor: colors.QV_GREEN, backgroundColor: colors.QV_GREEN },
});

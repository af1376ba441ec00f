import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icon } from '#/components/controls/icon';
import { Link } from '#/components/controls/link';
import { CheckRow } from '#/components/extras/CheckRow';
import {
  chooseAllCovers,
  getCoverTotal,
  getProtection,
  getShownCovers,
  type Insured,
  type Protection,
  toggleCover,
} from '#/models/rules/covers';
import { COVER_TITLES, plain, PROTECTION_TITLES } from '#/components/extras/insurance/titles';
import { Card } from '#/components/layout/card';
import { Text, type TextTone, useTexts } from '#/components/text';
import { MessageFormat } from '#/config/MessageFormat';

interface Props {
  insured: Insured;
  isDomestic: boolean;
  onChange: (insured: Insured) => void;
}

const ProtectionBadge = ({ protection }: { protection: Protection }) => {
  const t = useTexts();
  const isMissing = protection === 'none';
  const tone: TextTone = isMissing ? 'urgent' : 'good';
  return (
    <View style={styles.badge} aria-live="polite">
      <Icon
        name={isMissing ? 'WARNING' : 'CHECK'}
        size={14}
        lineHeight={18}
        color={isMissing ? 'QV_RED' : 'QV_GREEN'}
      />
      <Text variant="caption" tone={tone}>
        {t(PROTECTION_TITLES[protection])}
      </Text>
    </View>
  );
};

/** What a smaller cover pays, in a sentence. The larger ones pay more, which their table tells. */
const useExplanation = (insured: Insured, isDomestic: boolean) => {
  const t = useTexts();
  const codes = getShownCovers(insured).map(({ code }) => code);
  if (codes.includes('SDE')) {
    return t(isDomestic ? 'NATIVE_PI_BA_DESC_DOMESTIC' : 'NATIVE_PI_DESC');
  }
  if (codes.includes('SXC')) {
    return t(isDomestic ? 'NATIVE_PI_CA_DESC_DOMESTIC' : 'NATIVE_PI_CA_INT_DESC');
  }
  return undefined;
};

/** Lets one passenger take covers, one by one or all at once. */
export const PersonCovers = ({ insured, isDomestic, onChange }: Props) => {
  const t = useTexts();
  const [isOpen, setOpen] = useState(true);
  const covers = getShownCovers(insured);
  const open = covers.filter(({ isPaid }) => !isPaid);
  const hasAll = open.every(({ isChosen }) => isChosen);
  const explanation = useExplanation(insured, isDomestic);
  const toggle = t(isOpen ? 'NATIVE_PI_HIDE_OPTIONS' : 'NATIVE_PI_SHOW_OPTIONS');
  return (
    <Card padding={16} style={styles.card}>
      <View style={styles.top}>
        <Text variant="title" level={2} style={styles.name}>
          {insured.name}
        </Text>
        <ProtectionBadge protection={getProtection(insured)} />
      </View>
      {isOpen && explanation && <Text tone="quiet">{explanation}</Text>}
      {open.length > 1 && (
        <CheckRow
          name={t('NATIVE_PI_ALL_COVERS')}
          detail={MessageFormat.formatCurrency(getCoverTotal([chooseAllCovers(insured, true)]))}
          isChecked={hasAll || (open.some(({ isChosen }) => isChosen) && 'mixed')}
          onPress={() => {
            setOpen(true);
            onChange(chooseAllCovers(insured, !hasAll));
          }}
        />
      )}
      {(isOpen ? covers : []).map(({ code, price, isPaid, isChosen }) => (
        <CheckRow
          key={code}
          name={plain(t(COVER_TITLES[code]))}
          detail={
            isPaid ? t('NATIVE_MYB_ANCILLARIES_PRI_PAID') : MessageFormat.formatCurrency(price)
          }
          isChecked={isPaid || isChosen}
          isLocked={isPaid}
          onPress={() => onChange(toggleCover(insured, code))}
        />
      ))}
      {covers.length > 0 && (
        <Link accessibilityLabel={`${toggle}: ${insured.name}`} onPress={() => setOpen(!isOpen)}>
          {toggle}
        </Link>
      )}
    </Card>
  );
};

const styles = StyleSheet.create({
  card: { gap: 4 },
  top: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 12 },
  name: { flexGrow: 1 },
  badge: { flexDirection: 'row', alignItems: 'center', gap: 4 },
});

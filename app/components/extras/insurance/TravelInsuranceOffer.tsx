import { memo, type PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import Markdown from '#/components/content/markdown/Markdown';
import Icon from '#/components/controls/icon/Icon';
import { RadioRow } from '#/components/form/RadioRow';
import Card from '#/components/layout/card/Card';
import { Text, useTranslations } from '#/components/text';
import { colors } from '#/config/theme';
import { getSiteMarket } from '#/store/sessionSelectors';

const BENEFITS = [
  ['INSURANCE_AMBULANCE', 'NATIVE_BOOKING_TRAVELER_INSURANCE_BENEFIT_1'],
  ['INSURANCE_LUGGAGE', 'NATIVE_BOOKING_TRAVELER_INSURANCE_BENEFIT_2'],
  ['INSURANCE_TRIP_CANCEL', 'NATIVE_BOOKING_TRAVELER_INSURANCE_BENEFIT_3'],
  ['INSURANCE_CALL_CENTER', 'NATIVE_BOOKING_TRAVELER_INSURANCE_BENEFIT_4'],
] as const;

const Benefits = memo(() => {
  const t = useTranslations();
  return (
    <View style={styles.benefits}>
      <Text variant="title" level={2}>
        {t('NATIVE_BOOKING_TRAVELER_INSURANCE_BENEFITS_TITLE')}
      </Text>
      {BENEFITS.map(([icon, key]) => (
        <View key={key} style={styles.benefit}>
          <Icon name={icon} color="QV_LIGHT_BLUE" size={15} lineHeight={20} />
          <Text style={styles.flexible}>{t(key)}</Text>
        </View>
      ))}
    </View>
  );
});

interface InsuranceOptionProps extends PropsWithChildren {
  title: string;
  note?: string;
  isSelected: boolean;
  onPress: () => void;
}

const InsuranceOption = ({ title, note, isSelected, onPress, children }: InsuranceOptionProps) => (
  <View style={[styles.option, isSelected && styles.selected]}>
    <RadioRow isCompact isSelected={isSelected} onPress={onPress}>
      <View style={styles.flexible}>
        <Text variant="strong">{title}</Text>
        {note && (
          <Text variant="caption" tone="link">
            {note}
          </Text>
        )}
      </View>
    </RadioRow>
    {children}
  </View>
);

interface Props {
  price: string;
  unit: string;
  wantsInsurance?: boolean;
  uninsuredNames?: string;
  onAnswer: (wantsInsurance: boolean) => void;
}

export const TravelInsuranceOffer = ({
  price,
  unit,
  wantsInsurance,
  uninsuredNames,
  onAnswer,
}: Props) => {
  const t = useTranslations();
  const storeTranslation = useSelector(getSiteMarket);
  const isProtected = wantsInsurance === true && !uninsuredNames;
  const state = isProtected ? 'PROTECTED' : 'UNPROTECTED';
  return (
    <>
      <Benefits />
      <Card padding={0} style={styles.price}>
        <Text variant="figure" style={styles.amount}>
          {`${price} `}
          <Text variant="caption">{unit}</Text>
        </Text>
        <View style={[styles.state, isProtected && styles.protected]}>
          {isProtected && <Icon name="INSURANCE_PROTECTED" color="WHITE" size={14} />}
          <Text
            variant="strong"
            tone={isProtected ? 'inverse' : 'default'}
            aria-live="polite"
            style={styles.flexible}
          >
            {uninsuredNames
              ? t('NATIVE_BOOKING_INSURANCE_UNINSURED', { names: uninsuredNames })
              : t(`NATIVE_BOOKING_TRAVELER_INSURANCE_${state}`)}
          </Text>
        </View>
      </Card>
      <View
        role="radiogroup"
        aria-label={t('NATIVE_BOOKING_TRAVELER_INSURANCE_TITLE')}
        style={styles.options}
      >
        <InsuranceOption
          title={t('NATIVE_BOOKING_TRAVELER_INSURANCE_ADDED')}
          note={t('NATIVE_BOOKING_TRAVELER_INSURANCE_RECOMMENDED')}
          isSelected={wantsInsurance === true}
          onPress={() => onAnswer(true)}
        >
          <Markdown>
            {t('NATIVE_BOOKING_TRAVELER_INSURANCE_TERMS_AND_CONDITIONS', { storeTranslation })}
          </Markdown>
        </InsuranceOption>
        <InsuranceOption
          title={t('NATIVE_BOOKING_TRAVELER_INSURANCE_NOT_ADDED')}
          isSelected={wantsInsurance === false}
          onPress={() => onAnswer(false)}
        />
      </View>
    </>
  );
};

const styles = StyleSheet.create({
  benefits: { gap: 8 },
  benefit: { flexDirection: 'row', gap: 12 },
  flexible: { flex: 1 },
  price: { overflow: 'hidden' },
  amount: { padding: 16 },
  state: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 16,
    paddingVertical: 8,
    backgroundColor: colors.GREY_LIGHT_EXTRA,
  },
  protected: { backgroundColor: colors.QV_GREEN },
  options: { gap: 12 },
  option: {
    gap: 4,
    padding: 12,
    borderWidth: 1.5,
    borderRadius: 16,
    borderColor: colors.GREY_LIGHT,
    backgroundColor: colors.WHITE,
  },
  selected: { borderColor: colors.QV_LIGHT_BLUE, backgroundColor: colors.QV_LIGHT_BLUE_ULTRA },
});

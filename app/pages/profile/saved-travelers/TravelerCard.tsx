import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import ButtonFlat from '#/components/controls/button-flat/ButtonFlat';
import Icon from '#/components/controls/icon/Icon';
import Card from '#/components/layout/card/Card';
import { Text, useTranslations } from '#/components/text';
import { colors } from '#/config/theme';
import tierTypeByName from '#/models/cart/tiers';
import type { UserProfilePassengerUIModel } from '#/models/profile/UserProfilePassengerUIModel';
import type { RootState } from '#/store/asyncActions';
import { getMember } from '#/store/sessionSelectors';

import { checkExpirationDocument } from './checkExpirationDocument';

const warnings = {
  passports: [
    'NATIVE_PRO_APP_TRAVELDOCS_EXPIRED_PASSPORT1',
    'NATIVE_PRO_APP_TRAVELDOCS_EXPIRED_PASSPORT2',
  ],
  visas: ['NATIVE_PRO_APP_TRAVELDOCS_EXPIRED_VISA1', 'NATIVE_PRO_APP_TRAVELDOCS_EXPIRED_VISA2'],
} as const;

const getWarnings = (traveler: UserProfilePassengerUIModel) =>
  (['passports', 'visas'] as const).flatMap((kind) =>
    traveler[kind].items.flatMap(({ expirationDate }, index) =>
      checkExpirationDocument(expirationDate) ? [warnings[kind][index === 0 ? 0 : 1]] : [],
    ),
  );

const Membership = () => {
  const t = useTranslations();
  const tier = useSelector((state: RootState) => getMember(state)?.account.tier);
  const ffNumber = useSelector((state: RootState) => getMember(state)?.ffNumber);
  const tierCode = tierTypeByName[tier ?? ''];
  const tierName = tierCode ? t(`NATIVE_CLUB_ALTIVA_CARD_TEXT_TIER_${tierCode}`) : tier;
  return (
    <>
      <View style={styles.row}>
        <Icon name="USER" color="QV_BRAND_BLUE" size={16} lineHeight={20} />
        <Text>{t('NATIVE_PROFILE_PASSENGER_CARD_INFO_PRINCIPAL_PASSENGER')}</Text>
      </View>
      <Text tone="secondary" center>
        {[t('NATIVE_APP_QV_REWARDS'), tierName].filter(Boolean).join(' - ')}
        {ffNumber && `   ${ffNumber}`}
      </Text>
    </>
  );
};

interface Props {
  traveler: UserProfilePassengerUIModel;
  isMember: boolean;
  onEdit: (traveler: UserProfilePassengerUIModel, isMember: boolean) => unknown;
}

export const TravelerCard = memo(({ traveler, isMember, onEdit }: Props) => {
  const t = useTranslations();
  const name = traveler.nickname || traveler.getFullName();
  const edit = t('NATIVE_PASSENGER_INFO_CARD_EDIT_BUTTON');
  return (
    <Card padding={16} style={styles.card}>
      <Text variant="title" level={2} center>
        {name}
      </Text>
      {isMember && <Membership />}
      {getWarnings(traveler).map((warning) => (
        <View key={warning} style={styles.row}>
          <Icon name="WARNING" color="QV_RED" size={14} lineHeight={17} />
          <Text variant="caption" tone="error">
            {t(warning)}
          </Text>
        </View>
      ))}
      <View style={styles.separator} />
      <ButtonFlat
        isFullWidth={false}
        textColor="QV_BRAND_BLUE"
        borderColor="QV_BRAND_BLUE"
        backgroundColor="TRANSPARENT"
        accessibilityLabel={`${edit}: ${name}`}
        onPress={() => onEdit(traveler, isMember)}
        style={styles.edit}
      >
        {edit}
      </ButtonFlat>
    </Card>
  );
});

const styles = StyleSheet.create({
  card: { alignItems: 'center', gap: 8 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  edit: { alignSelf: 'center' },
  separator: {
    height: StyleSheet.hairlineWidth,
    alignSelf: 'stretch',
    marginVertical: 4,
    marginHorizontal: -16,
    backgroundColor: colors.GREY_LIGHT,
  },
});

import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { KorvelBlue } from '#/components/controls/svg-icons';
import { flexWithMinTextWidth } from '#/components/layout/flexWithMinTextWidth';
import { Text, useTranslations } from '#/components/text';
import { MessageFormat } from '#/config/MessageFormat';
import { colors } from '#/config/theme';
import { getMember } from '#/store/sessionSelectors';

import { SignInForPoints } from '../shared/SignInForPoints';

export const PointsBanner = ({ pointsInCart }: { pointsInCart: number }) => {
  const t = useTranslations();
  const member = useSelector(getMember);
  if (!member) {
    return (
      <View style={styles.band}>
        <SignInForPoints />
      </View>
    );
  }
  const { firstName, lastName } = member.passengerData;
  const remainingPoints = (member.account.balance ?? 0) - pointsInCart;
  return (
    <View style={styles.band}>
      <KorvelBlue width={50} height={35} />
      <View style={flexWithMinTextWidth}>
        <Text variant="strong">{`${firstName ?? ''} ${lastName ?? ''}`.trim()}</Text>
        <Text variant="caption">
          {`${t('NATIVE_POINTS_BANNER_ACCOUNT_NUMBER')}${member.ffNumber ?? ''}`}
        </Text>
      </View>
      <View style={styles.points}>
        <Text variant="caption">{t('NATIVE_POINTS_BANNER_ACCOUNT_POINTS')}</Text>
        <Text variant="figure" aria-live="polite">
          {MessageFormat.formatPoints(remainingPoints)}
        </Text>
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  band: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: 12,
    minHeight: 60,
    marginTop: -16,
    marginHorizontal: -16,
    paddingVertical: 12,
    paddingHorizontal: 16,
    backgroundColor: colors.QV_LIGHT_BLUE_ULTRA,
  },
  points: {
    alignItems: 'flex-end',
    marginLeft: 'auto',
    paddingLeft: 12,
    borderLeftWidth: 1,
    borderLeftColor: colors.QV_LIGHT_BLUE_ALT_LIGHTER,
  },
});

import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { RewardsLogo } from '#/components/account/RewardsLogo';
import { Text, useTranslations } from '#/components/text';
import { MessageFormat } from '#/config/MessageFormat';
import { metrics } from '#/config/theme';
import { NorvaneRewardsTierTitleEnum } from '#/models/profile/cobrandCards';
import type { UserProfileUIModel } from '#/models/profile/UserProfileUIModel';

import { getTierProgress } from './memberCards';
import { ProgressBar } from './ProgressBar';

const SMALL_TEXT_PROPS = { tone: 'inverse', maxFontSizeMultiplier: 1.2 } as const;

export const ProfileHeaderContent = ({ member }: { member: UserProfileUIModel }) => {
  const t = useTranslations();
  const { width } = useWindowDimensions();
  const { account, ffNumber } = member;
  const { tierCode, nextTierCode, points, goal } = getTierProgress(account);
  const qualifyingPoints = t('NATIVE_PROFILE_LOYALTY_PROGRAM_QUALIFICABLE_POINTS', {
    points: MessageFormat.formatPoints(points),
  });
  return (
    <View pointerEvents="none" style={styles.content}>
      <View style={styles.logo}>
        <RewardsLogo isLight />
      </View>
      <Text {...SMALL_TEXT_PROPS} numberOfLines={1}>
        {[t(NorvaneRewardsTierTitleEnum[tierCode]), ffNumber && `#${ffNumber}`]
          .filter(Boolean)
          .join(' - ')}
      </Text>
      <Text {...SMALL_TEXT_PROPS} numberOfLines={1}>
        {t('NATIVE_APP_PROFILE_LOYALTY_PROGRAM_QV_REWARDS_POINTS_COUNT', {
          points: MessageFormat.formatPoints(account.balance),
        })}
      </Text>
      <ProgressBar active={points} total={goal} width={width - 2 * metrics.padding} />
      <View style={styles.row}>
        <Text {...SMALL_TEXT_PROPS} numberOfLines={1} style={styles.own}>
          {qualifyingPoints}
        </Text>
        {nextTierCode && (
          <Text {...SMALL_TEXT_PROPS} numberOfLines={2} style={styles.goal}>
            {t('NATIVE_PROFILE_LOYALTY_PROGRAM_POINTS_COUNT_NEXT_LEVEL', {
              points: MessageFormat.formatPoints(goal),
              level: t(NorvaneRewardsTierTitleEnum[nextTierCode]),
            })}
          </Text>
        )}
      </View>
    </View>
  );
};

const { padding, scale } = metrics;

export const HEADER_CONTENT_HEIGHT = scale(152);

const styles = StyleSheet.create({
  content: { height: HEADER_CONTENT_HEIGHT, paddingTop: scale(8), paddingHorizontal: padding },
  row: { flexDirection: 'row', gap: 12 },
  own: { flex: 1 },
  goal: { opacity: 0.6 },
  logo: { marginBottom: scale(6) },
});

import { StyleSheet, View } from 'react-native';

import Link from '#/components/controls/link/Link';
import Card from '#/components/layout/card/Card';
import { useLayoutAnimationState } from '#/components/page/motion/useLayoutAnimationState';
import { Text, useTranslations } from '#/components/text';
import type { Benefit } from '#/models/profile/benefits';

import { BenefitRow } from './BenefitRow';

const PAGE_SIZE = 3;

interface Props {
  data: readonly Benefit[];
  title?: string;
  onPress: (benefit: Benefit) => unknown;
}

export const BenefitList = ({ data, title, onPress }: Props) => {
  const t = useTranslations();
  const [visibleCount, setVisibleCount] = useLayoutAnimationState(PAGE_SIZE);
  const nextCount = Math.min(data.length - visibleCount, PAGE_SIZE);
  const rows = data.slice(0, visibleCount);
  if (data.length === 0) return null;
  return (
    <View style={styles.list}>
      {title !== undefined && (
        <Text level={2} variant="heading">
          {title}
        </Text>
      )}
      <Card paddingVertical={0} padding={16}>
        {rows.map((benefit, index) => (
          <BenefitRow
            key={benefit.benefitId}
            benefit={benefit}
            isLast={index === rows.length - 1}
            animDelayIndex={index % PAGE_SIZE}
            onPress={() => onPress(benefit)}
          />
        ))}
      </Card>
      {nextCount > 0 && (
        <Link
          underline
          containerStyles={styles.more}
          onPress={() => setVisibleCount(visibleCount + nextCount)}
        >
          {t('NATIVE_PROFILE_BENEFIT_LIST_VIEW_MORE', { n: nextCount })}
        </Link>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  list: { gap: 12 },
  more: { alignSelf: 'center' },
});

import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import Link from '#/components/controls/link/Link';
import Card from '#/components/layout/card/Card';
import { Text, useTranslations } from '#/components/text';

const STEP_COUNT = 6;

interface Props {
  /** The step of the booking that it sums up, from 1. */
  stepNumber: number;
  title: string;
  /** Beside the title. */
  note?: string;
  /** Goes back to that step; there is none for what is yet to come. */
  onEdit?: () => unknown;
  /** Nothing while the step is yet to come. */
  children?: ReactNode;
}

/** What has been chosen in one step of the booking. */
export const CartSection = ({ stepNumber, title, note, onEdit, children }: Props) => {
  const t = useTranslations();
  return (
    <Card padding={16} style={styles.card}>
      <View style={styles.head}>
        <Text variant="caption" tone="quiet">{`${stepNumber}/${STEP_COUNT}`}</Text>
        <Text variant="title" tone={children ? 'ink' : 'quiet'} level={2} style={styles.title}>
          {title}
          {note && <Text variant="caption" tone="quiet">{`  ${note}`}</Text>}
        </Text>
        {onEdit && (
          <Link
            onPress={onEdit}
            accessibilityLabel={`${t('NATIVE_BOOKING_CART_STEP_EDIT')}: ${title}`}
          >
            {t('NATIVE_BOOKING_CART_STEP_EDIT')}
          </Link>
        )}
      </View>
      {children}
    </Card>
  );
};

const styles = StyleSheet.create({
  card: { gap: 12 },
  head: { flexDirection: 'row', alignItems: 'baseline', gap: 8 },
  title: { flex: 1 },
});

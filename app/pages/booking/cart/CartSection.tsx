import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import Link from '#/components/controls/link/Link';
import Card from '#/components/layout/card/Card';
import { Text, useTranslations } from '#/components/text';

const STEP_COUNT = 6;

interface Props {
  stepNumber: number;
  title: string;
  note?: string;
  onEdit?: () => unknown;
  children?: ReactNode;
}

export const CartSection = ({ stepNumber, title, note, onEdit, children }: Props) => {
  const t = useTranslations();
  return (
    <Card padding={16} style={styles.card}>
      <View style={styles.header}>
        <Text variant="caption" tone="secondary">{`${stepNumber}/${STEP_COUNT}`}</Text>
        <Text
          variant="title"
          tone={children ? 'default' : 'secondary'}
          level={2}
          style={styles.title}
        >
          {title}
          {note && <Text variant="caption" tone="secondary">{`  ${note}`}</Text>}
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
  header: { flexDirection: 'row', alignItems: 'baseline', gap: 8 },
  title: { flex: 1 },
});

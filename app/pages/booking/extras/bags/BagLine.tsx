import type { ReactNode } from 'react';
import { View } from 'react-native';

import { AmountRow } from '#/components/layout/amount-row';
import { Text } from '#/components/text';

interface Props {
  title: string;
  detail?: string;
  /** What it costs, or that it costs nothing. */
  amount: ReactNode;
}

/** A bag that a traveller has, and how heavy it may be. */
export const BagLine = ({ title, detail, amount }: Props) => (
  <AmountRow
    name={
      <View>
        <Text variant="strong">{title}</Text>
        {detail && (
          <Text variant="caption" tone="quiet">
            {detail}
          </Text>
        )}
      </View>
    }
    amount={amount}
  />
);

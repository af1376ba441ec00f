import type { ComponentProps } from 'react';
import { AmountRow } from '#/components/layout/AmountRow';
import { Text } from '#/components/text';

import { Price } from './Price';

/** What there is to pay, above the button that goes on. */
export const PriceRow = ({ title, ...price }: { title: string } & ComponentProps<typeof Price>) => (
  <AmountRow name={<Text tone="quiet">{title}</Text>} amount={<Price {...price} />} />
);

import { memo } from 'react';

import { Text } from '#/components/text';
import type { TranslationKey } from '#/config/texts/translationKeys';
import TranslateManager from '#/config/TranslateManager';

export interface CollapsibleSummaryTextProps {
  /** Key of the field's label. */
  textId: TranslationKey;
  value?: unknown;
  /** What is wrong with the value, if anything. */
  error?: unknown;
}

/** One field of a closed section; red while it is missing or wrong. */
const CollapsibleSummaryText = ({ textId, value, error }: CollapsibleSummaryTextProps) => {
  const isShown = typeof value === 'string' || typeof value === 'number';
  const label = TranslateManager.get(textId);
  return (
    <Text variant="caption" tone={error || !value ? 'urgent' : 'quiet'}>
      {value && isShown ? `${label}: ${value}` : label}
    </Text>
  );
};

export default memo(CollapsibleSummaryText);

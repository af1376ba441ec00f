import { memo } from 'react';

import { Text } from '#/components/text';
import type { TranslationKey } from '#/config/texts/translationKeys';
import TranslateManager from '#/config/TranslateManager';

interface CollapsibleSummaryTextProps {
  textId: TranslationKey;
  value?: unknown;
  error?: unknown;
}

const CollapsibleSummaryText = ({ textId, value, error }: CollapsibleSummaryTextProps) => {
  const isShown = typeof value === 'string' || typeof value === 'number';
  const field = TranslateManager.get(textId);
  const text = value && isShown ? `${field}: ${value}` : field;
  if (!value) {
    return (
      <Text variant="caption" tone="error">
        {TranslateManager.get('NATIVE_FORM_SUMMARY_MISSING', { field })}
      </Text>
    );
  }
  return (
    <Text variant="caption" tone={error ? 'error' : 'secondary'}>
      {error ? TranslateManager.get('NATIVE_FORM_SUMMARY_WRONG', { field: text }) : text}
    </Text>
  );
};

export default memo(CollapsibleSummaryText);

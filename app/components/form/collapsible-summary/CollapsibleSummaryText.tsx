import { memo } from 'react';

import { Text } from '#/components/text';
import type { TranslationKey } from '#/config/texts/translationKeys';
import TranslateManager from '#/config/TranslateManager';

interface CollapsibleSummaryTextProps {
  /** Key of the field's label. */
  textId: TranslationKey;
  value?: unknown;
  /** What is wrong with the value, if anything. */
  error?: unknown;
}

/** One field of a closed section; it says so, in red, while it is missing or wrong. */
const CollapsibleSummaryText = ({ textId, value, error }: CollapsibleSummaryTextProps) => {
  const isShown = typeof value === 'string' || typeof value === 'number';
  const field = TranslateManager.get(textId);
  const text = value && isShown ? `${field}: ${value}` : field;
  if (!value) {
    return (
      <Text variant="caption" tone="urgent">
        {TranslateManager.get('NATIVE_FORM_SUMMARY_MISSING', { field })}
      </Text>
    );
  }
  return (
    <Text variant="caption" tone={error ? 'urgent' : 'quiet'}>
      {error ? TranslateManager.get('NATIVE_FORM_SUMMARY_WRONG', { field: text }) : text}
    </Text>
  );
};

export default memo(CollapsibleSummaryText);

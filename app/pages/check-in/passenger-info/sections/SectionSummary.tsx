import { View } from 'react-native';

import { CollapsibleSummaryText } from '#/components/form/collapsible-summary';
import { type FormSnapshot, useFormSelector } from '#/components/form/engine/useFormSelector';
import type { TranslationKey } from '#/config/texts/translationKeys';

export interface SummaryLine {
  field: string;
  label: TranslationKey;
  text?: unknown;
}

interface Props {
  lines: (content: FormSnapshot) => readonly (SummaryLine | false)[];
}

export const SectionSummary = ({ lines }: Props) => {
  const displayedLines = useFormSelector((content) =>
    lines(content)
      .filter((line) => line !== false)
      .map((line) => ({
        field: line.field,
        textId: line.label,
        value: 'text' in line ? line.text : content.values[line.field],
        error: content.errors[line.field],
      })),
  );
  return (
    <View>
      {displayedLines.map(({ field, ...line }) => (
        <CollapsibleSummaryText key={field} {...line} />
      ))}
    </View>
  );
};

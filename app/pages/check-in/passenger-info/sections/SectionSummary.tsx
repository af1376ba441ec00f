import { View } from 'react-native';

import { CollapsibleSummaryText } from '#/components/form/collapsible-summary';
import { type FormSnapshot, useFormSelector } from '#/components/form/engine/useFormSelector';
import type { TranslationKey } from '#/config/texts/translationKeys';

export interface SummaryLine {
  field: string;
  label: TranslationKey;
  /** In place of the value as the form holds it. */
  text?: unknown;
}

interface Props {
  /** Reads the lines off what was typed. */
  lines: (content: FormSnapshot) => readonly (SummaryLine | false)[];
}

/** What a closed section holds, a line a field. What is missing or wrong stands out. */
export const SectionSummary = ({ lines }: Props) => {
  const shown = useFormSelector((content) =>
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
      {shown.map(({ field, ...line }) => (
        <CollapsibleSummaryText key={field} {...line} />
      ))}
    </View>
  );
};

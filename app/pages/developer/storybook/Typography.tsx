/*
 * Renders the text styles and the page messages as two storybook sections. Typography walks
 * through the lists of variants and tones and then shows plurals and a link inside running text;
 * Messages does the same for notices and full-page messages. Both take their wording from the
 * texts prop and share one empty handler, so pressing a sample changes nothing here.
 */
import { LoadError } from '#/components/page/LoadError';
import { Notice } from '#/components/page/Notice';
import { PageMessage } from '#/components/page/PageMessage';
import {
  Strong,
  Text,
  TextLink,
  type TextTone,
  type TextVariant,
  useTranslations,
} from '#/components/text';
import { colors } from '#/config/theme';

import type { SampleTexts } from './sampleTexts';
import { Row, Section } from './Section';

/**
 * The type rejects an unknown variant, but a variant left out of the list still compiles and is
 * just not shown.
 */
const variants: readonly TextVariant[] = [
  'display',
  'heading',
  'title',
  'lead',
  'strong',
  'body',
  'time',
  'figure',
  'caption',
];
const tones: readonly TextTone[] = ['default', 'secondary', 'link', 'success', 'warning', 'error'];

/**
 * Stands in where a component wants a handler.
 */
const noop = (): void => undefined;

export const Typography = ({ texts }: { texts: SampleTexts }) => {
  const t = useTranslations();
  return (
    <Section title="Text">
      {variants.map((variant) => (
        <Text key={variant} variant={variant}>{`${variant} 07:25`}</Text>
      ))}
      <Row>
        {tones.map((tone) => (
          <Text key={tone} tone={tone}>
            {tone}
          </Text>
        ))}
        <Text color={colors.FARE_ALTIVA}>color</Text>
      </Row>
      <Text>
        <Strong>{t.plural('NATIVE_NUMBER_OF_ADULTS', 1)}</Strong>,{' '}
        {t.plural('NATIVE_NUMBER_OF_CHILDREN', 2)}.{' '}
        <TextLink onPress={noop}>{texts.terms}</TextLink>
      </Text>
    </Section>
  );
};

/**
 * The as const keeps the four kinds as literal types, so that they fit the kind prop instead of
 * widening to string.
 */
export const Messages = ({ texts }: { texts: SampleTexts }) => (
  <Section title="Notice, PageMessage, Failed">
    {(['info', 'success', 'warning', 'error'] as const).map((kind) => (
      <Notice key={kind} kind={kind} title={texts.seatGone}>
        {texts.seatGoneText}
      </Notice>
    ))}
    <Notice action={{ label: texts.details, onPress: noop }} onClose={noop}>
      {texts.bagsText}
    </Notice>
    <PageMessage icon="LUGGAGE" title={texts.bags} text={texts.bagsText} />
    <LoadError onRetry={noop} />
  </Section>
);

import Markdown from '#/components/content/markdown/Markdown';
import { Text, TextLink, useTranslations } from '#/components/text';

interface Props {
  onOpenTerms: () => unknown;
  children: string;
}

/** What is offered, with the way to its terms at the end of the sentence. */
export const TextWithTermsLink = ({ onOpenTerms, children }: Props) => {
  const t = useTranslations();
  return (
    <Markdown
      rules={{
        paragraph: (piece) => (
          <Text>
            {piece.children}
            {'\u00a0'}
            <TextLink onPress={onOpenTerms}>
              {t('NATIVE_BOOK_A_FLIGHT_EXPLORE_FARES_TERMS')}
            </TextLink>
          </Text>
        ),
      }}
    >
      {children}
    </Markdown>
  );
};

import { Markdown } from '#/components/content/markdown';
import { Text, TextLink, useTexts } from '#/components/text';

interface Props {
  onTerms: () => unknown;
  children: string;
}

/** What is offered, with the way to its terms at the end of the sentence. */
export const WithTerms = ({ onTerms, children }: Props) => {
  const t = useTexts();
  return (
    <Markdown
      rules={{
        paragraph: (piece) => (
          <Text>
            {piece.children}
            {'\u00a0'}
            <TextLink onPress={onTerms}>{t('NATIVE_BOOK_A_FLIGHT_EXPLORE_FARES_TERMS')}</TextLink>
          </Text>
        ),
      }}
    >
      {children}
    </Markdown>
  );
};

import Markdown from '#/components/content/markdown/Markdown';
import { Text, TextLink, useTranslations } from '#/components/text';

interface Props {
  onOpenTerms: () => unknown;
  children: string;
}

export const TextWithTermsLink = ({ onOpenTerms, children }: Props) => {
  const t = useTranslations();
  return (
    <Markdown
      rules={{
        paragraph: (node) => (
          <Text>
            {node.children}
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

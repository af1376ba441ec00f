import Markdown from '#/components/content/markdown/Markdown';
import { Page } from '#/components/page/Page';
import { PageComponent } from '#/components/page/PageComponent';
import { Text } from '#/components/text';
import { createTopBar } from '#/config/createTopBar';
import type { PropsOf } from '#/config/ScreenProps';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    ADDITIONAL_INFO: {
      title?: string;
      text: string;
      markdown?: boolean;
    };
  }
}

type Props = PropsOf<'ADDITIONAL_INFO'>;

const Content = ({ title, text, markdown = false }: Props) => (
  <Page background="white">
    {title ? (
      <Text variant="title" level={2}>
        {title}
      </Text>
    ) : null}
    {markdown ? <Markdown>{text}</Markdown> : <Text>{text}</Text>}
  </Page>
);

export default class AdditionalInfo extends PageComponent<Props> {
  static navigatorOptions = createTopBar({ showClose: true });

  pageName = 'additionalInfo';
  Content = Content;
}

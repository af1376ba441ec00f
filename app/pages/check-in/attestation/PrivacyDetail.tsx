/*
 * Shows a single text on a white page, with a footer button that closes the modal.
 */
import { Page } from '#/components/page/Page';
import { Text, useTranslations } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import type { PropsOf } from '#/config/ScreenProps';

import { ConfirmFooter } from '#/components/page/ConfirmFooter';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    /**
     * The finished text, not a translation key: it is rendered exactly as passed, so the opener
     * must translate it first.
     */
    MY_TRIPS_CHECK_IN_ATTESTATION_PRIVACY_DECLARATION_DETAIL: { description: string };
  }
}

type Props = PropsOf<'MY_TRIPS_CHECK_IN_ATTESTATION_PRIVACY_DECLARATION_DETAIL'>;

const PrivacyDetail = ({ componentId, description }: Props) => {
  const t = useTranslations();
  // Closes by this screen's own id, which leaves other modals open.
  const close = () => NavigationService.dismissModal(componentId);
  return (
    <Page
      background="white"
      footer={
        <ConfirmFooter
          accept={{ text: t('NATIVE_BUTTON_CLOSE'), color: 'QV_LIGHT_BLUE_ALT', onPress: close }}
        />
      }
    >
      <Text variant="caption" tone="secondary">
        {description}
      </Text>
    </Page>
  );
};

export default PrivacyDetail;

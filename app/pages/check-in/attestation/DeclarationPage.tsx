import { type ReactNode, useState } from 'react';

import { Markdown } from '#/components/content/markdown';
import { Answers } from '#/components/page/Answers';
import { Notice } from '#/components/page/Notice';
import { Page } from '#/components/page/Page';
import { useScreenName } from '#/components/page/useScreenName';
import { useTexts } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import { UrlsManager } from '#/services/website/UrlsManager';
import { useConfig } from '#/store/storeHooks';

import { type DeclarationType, isAccepted } from './declarations';
import { OptionsList } from './OptionsList';

interface Props {
  /** The one who signs speaks of themselves. */
  isOwn: boolean;
  start?: DeclarationType;
  /** Without this passenger nobody of the others can fly: the check-in ends with them. */
  isIndispensable: boolean;
  /** "Continue" where nothing else is said. */
  buttonText?: string;
  onDeclare: (type: DeclarationType) => unknown;
  children: ReactNode;
}

/** Asks for one passenger's declaration. */
export const DeclarationPage = (props: Props) => {
  const { isOwn, start, isIndispensable, buttonText, onDeclare, children } = props;
  const t = useTexts();
  const { language, storefront } = useConfig();
  useScreenName(t('NATIVE_ATTESTATION_PASSENGER_DECLARATION_EXPORT_TITLE'));
  const [chosen, setChosen] = useState(start);
  const endsCheckIn =
    isIndispensable && chosen !== undefined && !isAccepted({ declarationType: chosen });
  const link =
    UrlsManager.getInstance().resolveUsaRequirementsAndFlightRestrictionsUrl(
      storefront,
      language,
    ) ?? '';
  return (
    <Page
      footer={
        <Answers
          accept={{
            text: endsCheckIn ? t('NATIVE_BUTTON_CANCEL_CHECKIN_UPPERCASE') : buttonText,
            color: endsCheckIn ? 'QV_RED' : 'QV_LIGHT_BLUE_ALT',
            isDisabled: !chosen,
            onPress: () =>
              endsCheckIn ? NavigationService.dismissAllModals() : chosen && onDeclare(chosen),
          }}
        >
          {endsCheckIn && (
            <Notice kind="warning">
              <Markdown>
                {t('NATIVE_ATTESTATION_SIGNATORY_PASSENGER_DECLARATION_WARNING', { link })}
              </Markdown>
            </Notice>
          )}
        </Answers>
      }
    >
      {children}
      <OptionsList isOwn={isOwn} chosen={chosen} onChoose={setChosen} />
    </Page>
  );
};

/*
 * Provides the common page for making one declaration, whoever it is for: the caller's children on
 * top, the options below and a confirm button in the footer. The selection lives here and reaches
 * the caller through onDeclare only on confirmation. When the chosen type would stop the whole
 * check-in, the same button turns red and leaves the check-in instead, with a warning above it.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import Markdown from '#/components/content/markdown/Markdown';
import Icon from '#/components/controls/icon/Icon';
import { ConfirmFooter } from '#/components/page/ConfirmFooter';
import { Page } from '#/components/page/Page';
import { useScreenName } from '#/components/page/useScreenName';
import { LiveRegion, tones, useTranslations } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import { colors, metrics } from '#/config/theme';
import { UrlsManager } from '#/services/website/UrlsManager';
import { useConfig } from '#/store/storeHooks';

import { type DeclarationType, isAccepted } from './declarations';
import { DeclarationOptions } from './DeclarationOptions';

interface Props {
  isSignatory: boolean;
  /**
   * Only the starting value of the selection; a later change of this prop doesn't alter what is
   * selected.
   */
  initialType?: DeclarationType;
  /** If this passenger cannot travel, the others cannot either, and the check-in ends. */
  isRequiredForCheckIn: boolean;
  buttonText?: string;
  onDeclare: (type: DeclarationType) => unknown;
  children: ReactNode;
}

export const DeclarationPage = (props: Props) => {
  const { isSignatory, initialType, isRequiredForCheckIn, buttonText, onDeclare, children } = props;
  const t = useTranslations();
  const { language, storefront } = useConfig();
  useScreenName(t('NATIVE_ATTESTATION_PASSENGER_DECLARATION_EXPORT_TITLE'));
  const [selected, setSelected] = useState(initialType);
  // Needs all three conditions. With nothing selected it is false and the button is merely
  // disabled; with a type that isn't accepted for a passenger who isn't required, the declaration
  // is still handed to onDeclare.
  const endsCheckIn =
    isRequiredForCheckIn && selected !== undefined && !isAccepted({ declarationType: selected });
  const link =
    UrlsManager.getInstance().resolveUsaRequirementsAndFlightRestrictionsUrl(
      storefront,
      language,
    ) ?? '';
  // Markdown that may contain the link. The alert message needs plain text, so the replace below
  // strips the brackets and the target: "See [rules](url)." is announced as "See rules."
  const warning = t('NATIVE_ATTESTATION_SIGNATORY_PASSENGER_DECLARATION_WARNING', { link });
  return (
    <Page
      footer={
        <ConfirmFooter
          accept={{
            text: endsCheckIn ? t('NATIVE_BUTTON_CANCEL_CHECKIN_UPPERCASE') : buttonText,
            color: endsCheckIn ? 'QV_RED' : 'QV_LIGHT_BLUE_ALT',
            isDisabled: !selected,
            // Ending the check-in closes all modals without calling onDeclare, so the caller never
            // receives the blocking declaration.
            onPress: () =>
              endsCheckIn ? NavigationService.dismissAllModals() : selected && onDeclare(selected),
          }}
        >
          {endsCheckIn && (
            <LiveRegion
              role="alert"
              message={warning.replace(/\[|\]\(.*?\)/g, '')}
              style={styles.warning}
            >
              <Icon name="INFO" color="GREY" size={20} lineHeight={20} />
              <View style={styles.text}>
                <Markdown styles={{ paragraph: tones.secondary }}>{warning}</Markdown>
              </View>
            </LiveRegion>
          )}
        </ConfirmFooter>
      }
    >
      {children}
      <DeclarationOptions isSignatory={isSignatory} selected={selected} onSelect={setSelected} />
    </Page>
  );
};

const { padding } = metrics;

const styles = StyleSheet.create({
  warning: {
    flexDirection: 'row',
    gap: 12,
    marginTop: -padding,
    marginHorizontal: -padding,
    padding,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: colors.GREY_LIGHT,
    backgroundColor: colors.GREY_BLUE,
  },
  text: { flex: 1 },
});

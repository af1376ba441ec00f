/*
 * Lets the signatory make their own declaration, by filling DeclarationPage with a statement that
 * includes the passenger's name. The page holds the selection and calls back with the confirmed
 * type; this screen adds the passenger, reports both and closes the modal. The signatory is always
 * required for check-in, so a type that isn't accepted ends the check-in and never reaches the
 * callback.
 */
import Markdown from '#/components/content/markdown/Markdown';
import { Text, useTranslations } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import type { PropsOf } from '#/config/ScreenProps';
import type { BookedTraveler } from '#/models/cart/BookedTraveler';

import { WhiteHeader } from '../shared/WhiteHeader';
import { DeclarationPage } from './DeclarationPage';
import type { DeclarationType } from './declarations';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    MY_TRIPS_CHECK_IN_ATTESTATION_SIGNATORY_PASSENGER_DECLARATION: {
      passenger: BookedTraveler;
      /**
       * Preselects an earlier answer when the declaration is being changed; without it the page
       * opens with nothing chosen.
       */
      currentDeclarationType?: DeclarationType;
      setSignatoryPassengerAndDeclaration: (
        passenger: BookedTraveler,
        type: DeclarationType,
      ) => void;
    };
  }
}

type Props = PropsOf<'MY_TRIPS_CHECK_IN_ATTESTATION_SIGNATORY_PASSENGER_DECLARATION'>;

const SignatoryDeclaration = (props: Props) => {
  const { componentId, passenger, currentDeclarationType } = props;
  const t = useTranslations();
  return (
    <DeclarationPage
      isSignatory
      isRequiredForCheckIn
      initialType={currentDeclarationType}
      onDeclare={(type) => {
        // Reports before dismissing, so the opener is up to date by the time the modal closes.
        props.setSignatoryPassengerAndDeclaration(passenger, type);
        return NavigationService.dismissModal(componentId);
      }}
    >
      <WhiteHeader>
        <Text variant="title" size={30} level={1}>
          {t('NATIVE_ATTESTATION_SIGNATORY_PASSENGER_DECLARATION_TITLE')}
        </Text>
        <Markdown>
          {t('NATIVE_ATTESTATION_SIGNATORY_PASSENGER_DECLARATION_DECLARATION', {
            passenger: passenger.getTravelerName(),
          })}
        </Markdown>
      </WhiteHeader>
      <Text tone="secondary">
        {t('NATIVE_ATTESTATION_SIGNATORY_PASSENGER_DECLARATION_SUBTITLE')}
      </Text>
    </DeclarationPage>
  );
};

export default SignatoryDeclaration;

/*
 * Collects declarations for a list of passengers, one screen per passenger, made by the signatory
 * on their behalf. Each confirmation appends to the list received in the props and pushes this
 * same screen for the next index; the last one hands the full list to onComplete and closes the
 * modal. The progress lives entirely in the props passed from screen to screen. The screen also
 * serves to change a single declaration.
 */
import { StyleSheet, View } from 'react-native';

import { Text, useTranslations } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import type { PropsOf } from '#/config/ScreenProps';
import type { BookedTraveler } from '#/models/cart/BookedTraveler';

import { WhiteHeader } from '../shared/WhiteHeader';
import { declarationTopBarWithBack } from './declarationTopBar';
import { DeclarationPage } from './DeclarationPage';
import type { DeclarationType, PassengerDeclaration } from './declarations';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    MY_TRIPS_CHECK_IN_ATTESTATION_PASSENGER_DECLARATION_SELECTION: {
      signatoryPassengerName: string;
      passengers: readonly BookedTraveler[];
      currentPassengerIndex?: number;
      /**
       * Setting this switches to changing one declaration: the type is preselected and confirming
       * finishes at once, whatever the index. Screens pushed from here never set it.
       */
      currentDeclarationType?: DeclarationType;
      /**
       * The answers gathered on earlier screens, in passenger order; left out on the first one.
       */
      passengersDeclaration?: readonly PassengerDeclaration[];
      onComplete: (declarations: readonly PassengerDeclaration[]) => void;
    };
  }
}

type Props = PropsOf<'MY_TRIPS_CHECK_IN_ATTESTATION_PASSENGER_DECLARATION_SELECTION'>;

const PassengerDeclarationSelection = ({ componentId, ...props }: Props) => {
  const { signatoryPassengerName, passengers, currentPassengerIndex = 0, onComplete } = props;
  const t = useTranslations();
  // The index must lie within passengers. An empty list would leave this undefined and break the
  // render below.
  const passenger = passengers[currentPassengerIndex]!;
  // With three passengers and no current type, indexes 0 and 1 lead on to another screen and index
  // 2 finishes.
  const isLast =
    props.currentDeclarationType !== undefined || currentPassengerIndex === passengers.length - 1;

  const declare = (declarationType: DeclarationType) => {
    // Copies instead of appending in place, because earlier screens stay on the stack with their
    // own props. Going back from the second passenger and answering again for the first starts
    // from the first screen's list, so no passenger is entered twice.
    const declarations = [...(props.passengersDeclaration ?? []), { passenger, declarationType }];
    if (isLast) {
      // The result is delivered before the modal is dismissed, so the opener already has it when
      // it comes back into view.
      onComplete(declarations);
      return NavigationService.dismissModal(componentId);
    }
    return NavigationService.push(componentId, {
      screen: ScreenNames.MY_TRIPS_CHECK_IN_ATTESTATION_PASSENGER_DECLARATION_SELECTION,
      ...declarationTopBarWithBack,
      passProps: {
        signatoryPassengerName,
        passengers,
        onComplete,
        currentPassengerIndex: currentPassengerIndex + 1,
        passengersDeclaration: declarations,
      },
    });
  };
  return (
    <DeclarationPage
      isSignatory={false}
      // No passenger can travel without the child.
      isRequiredForCheckIn={passenger.classificationPaxType === 'CHILD'}
      initialType={props.currentDeclarationType}
      buttonText={
        isLast ? undefined : t('NATIVE_ATTESTATION_PASSENGER_DECLARATION_SELECTION_NEXT_PASSENGER')
      }
      onDeclare={declare}
    >
      <WhiteHeader style={styles.passengers}>
        <View style={styles.person}>
          <Text variant="caption" tone="secondary">
            {t('NATIVE_ATTESTATION_PASSENGER_DECLARATION_SELECTION_SIGNATORY_PASSENGER_LABEL')}
          </Text>
          <Text variant="title">{signatoryPassengerName}</Text>
        </View>
        <View style={styles.person}>
          <Text variant="caption" tone="secondary">
            {t('NATIVE_ATTESTATION_PASSENGER_DECLARATION_SELECTION_ON_BEHALF_OF_LABEL')}
          </Text>
          <Text variant="title" level={1}>
            {`${currentPassengerIndex + 1}/${passengers.length} ${passenger.getTravelerName()}`}
          </Text>
        </View>
      </WhiteHeader>
    </DeclarationPage>
  );
};

export default PassengerDeclarationSelection;

const styles = StyleSheet.create({
  passengers: { flexDirection: 'row', gap: 16, borderTopWidth: StyleSheet.hairlineWidth },
  person: { flex: 1, gap: 4 },
});

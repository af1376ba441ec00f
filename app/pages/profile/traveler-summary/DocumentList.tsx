import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';

import IconRound from '#/components/controls/icon-round/IconRound';
import Touchable from '#/components/controls/touchable/Touchable';
import { Text, useTranslations } from '#/components/text';
import { showMessage } from '#/config/showMessage';
import { toPersonValues } from '#/models/person/profileFields';
import type { PassportRecord, VisaRecord } from '#/models/profile/travelerDetails';
import { UserProfilePassengerUIModel } from '#/models/profile/UserProfilePassengerUIModel';
import type { AppDispatch } from '#/store/asyncActions';
import { savePerson } from '#/store/profile/savePerson';

import { checkErrorsTravelsDocs } from '../shared/checkErrorsTravelsDocs';
import type { DocumentKind } from '../shared/profileSections';
import { SectionTitle } from './ProfileSectionCard';
import { areDocumentsComplete } from './areDocumentsComplete';
import { DocumentPreview } from './DocumentPreview';
import { ProfileSectionSummary } from './ProfileSectionSummary';
import { TravelerContext, useTraveler } from './TravelerContext';

const documentTexts = {
  passport: {
    title: 'NATIVE_PRO_APP_TRAVELDOCS_PASSPORTS_TITTLE',
    none: 'NATIVE_PRO_APP_TRAVELDOCS_NO_PASSPORT_SAVED',
    add: 'NATIVE_PRO_APP_TRAVELDOCS_ADD_NEW_PASSPORT',
    addOther: 'NATIVE_CKN_APP_PASSPORT_ADD_OTHER',
    other: 'NATIVE_TRAVELER_OTHER_PASSPORT',
    update: 'updatePassport',
  },
  visa: {
    title: 'NATIVE_PRO_APP_TRAVELDOCS_VISAS_TITTLE',
    none: 'NATIVE_PRO_APP_TRAVELDOCS_NO_VISA_SAVED',
    add: 'NATIVE_PRO_APP_TRAVELDOCS_ADD_NEW_VISA',
    addOther: 'NATIVE_PRO_APP_TRAVELDOCS_ADD_NEW_VISA',
    other: 'NATIVE_TRAVELER_OTHER_VISA',
    update: 'updateVisa',
  },
} as const;

const suffixes = ['', '2'] as const;

/** A selection is shown at once, and undone if the server rejects it. */
const useMainDocument = (kind: DocumentKind) => {
  const dispatch = useDispatch<AppDispatch>();
  const { owner, person } = useTraveler();
  const [pendingIndex, setPendingIndex] = useState<number>();
  const selectMain = async (index: number) => {
    if (pendingIndex !== undefined) return;
    setPendingIndex(index);
    const rejection = await dispatch(
      savePerson({
        owner,
        values: { [`${kind}Primary`]: index === 0, [`${kind}Primary2`]: index === 1 },
        fields: [`${kind}Primary`, `${kind}Primary2`],
        action: documentTexts[kind].update,
      }),
    );
    setPendingIndex(undefined);
    if (rejection) void showMessage(checkErrorsTravelsDocs(rejection));
  };
  return {
    main: pendingIndex ?? person[`${kind}s`].items.findIndex(({ primary }) => primary),
    selectMain,
  };
};

const AddDocumentButton = ({ label, onPress }: { label: string; onPress: () => unknown }) => (
  <Touchable onPress={onPress} style={styles.add}>
    <IconRound size={32} icon="PLUS" iconSize={14} color="WHITE" background="QV_LIGHT_BLUE" />
    <Text variant="strong">{label}</Text>
  </Touchable>
);

/**
 * Shows a third document, which exists if two devices have added a second one at the same time. It
 * can be edited once another one is deleted.
 */
const AdditionalDocument = ({
  kind,
  travelDocument,
}: {
  kind: DocumentKind;
  travelDocument: PassportRecord & VisaRecord;
}) => {
  const t = useTranslations();
  const traveler = useTraveler();
  const { countryOfResidence } = traveler.person;
  const values = toPersonValues(
    new UserProfilePassengerUIModel({ countryOfResidence, [`${kind}s`]: [travelDocument] }),
  );
  return (
    <TravelerContext value={{ ...traveler, values, errors: {} }}>
      <Text variant="strong">{t(documentTexts[kind].other)}</Text>
      <ProfileSectionSummary section={kind} />
    </TravelerContext>
  );
};

export const DocumentList = ({ kind }: { kind: DocumentKind }) => {
  const t = useTranslations();
  const traveler = useTraveler();
  const { main, selectMain } = useMainDocument(kind);
  const documents = traveler.person[`${kind}s`].items;
  const count = Math.min(documents.length, suffixes.length);
  const { title, none, add, addOther } = documentTexts[kind];
  return (
    <View style={styles.documents}>
      <SectionTitle title={title} level={3} isComplete={areDocumentsComplete(kind, traveler)} />
      {count === 0 && <Text tone="secondary">{t(none)}</Text>}
      <View
        {...(count > 1 && { role: 'radiogroup', 'aria-label': t(title) })}
        style={styles.documents}
      >
        {suffixes.slice(0, count).map((suffix, index) => (
          <DocumentPreview
            key={suffix}
            kind={kind}
            suffix={suffix}
            selection={
              count > 1 ? { isMain: main === index, onSelect: () => selectMain(index) } : undefined
            }
          />
        ))}
      </View>
      {documents.slice(count).map((travelDocument, index) => (
        <AdditionalDocument key={index} kind={kind} travelDocument={travelDocument} />
      ))}
      {count < suffixes.length && (
        <AddDocumentButton
          label={t(count === 0 ? add : addOther)}
          onPress={() => traveler.edit(`${kind}${suffixes[count]!}`)}
        />
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  documents: { gap: 12 },
  add: {
    alignSelf: 'flex-start',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 44,
  },
});

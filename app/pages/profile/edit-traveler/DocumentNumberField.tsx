import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import ButtonIcon from '#/components/controls/button-icon/ButtonIcon';
import { useCanScanDocuments } from '#/components/form/camera/ScanButton';
import { PersonFields } from '#/components/form/person/PersonFields';
import { Text, useTranslations } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import type { PersonField } from '#/models/person/PersonValues';
import type { RootState } from '#/store/asyncActions';
import { getPerson, type PersonOwner } from '#/store/profile/savePerson';

import { hasDocument, type DocumentKind, type DocumentSlot } from '../shared/profileSections';
import { ScanHint } from './ScanHint';
import { DocumentScanButton } from './DocumentScanButton';
import { useScanHint } from './useScanHint';

const documentTexts = {
  passport: {
    title: 'NATIVE_PRO_APP_PASSPORT_VISA_DATA',
    help: ScreenNames.MY_PROFILE_PASSPORT_HELP,
    helpLabel: 'NATIVE_CKI_APP_PASSPORT_TOOLTIP_HELP',
    hint: 'NATIVE_PRO_APP_PASSPORT_VISA_TOOLTIP',
  },
  visa: {
    title: 'NATIVE_CKN_APP_SCAN_VISA_DATA',
    help: ScreenNames.MY_PROFILE_VISA_HELP,
    helpLabel: 'NATIVE_TIMATIC_VISA_HELP_TITLE',
    hint: 'NATIVE_PRO_APP_SCAN_VISA_TOOLTIP',
  },
} as const;

interface Props {
  owner: PersonOwner;
  slot: DocumentSlot;
  locked: readonly PersonField[];
  isSaved: boolean;
  closedHints?: Set<DocumentKind>;
}

export const DocumentNumberField = ({ owner, slot, locked, isSaved, closedHints }: Props) => {
  const { kind, suffix } = slot;
  const t = useTranslations();
  const canScan = useCanScanDocuments() && !isSaved;
  const isNew = useSelector((state: RootState) => !hasDocument(getPerson(state, owner), slot));
  const scanHint = useScanHint(owner, slot, closedHints);
  const { title, help, helpLabel, hint } = documentTexts[kind];
  const number = `${kind}Number${suffix}` as const;
  const camera = canScan && (
    <DocumentScanButton kind={kind} suffix={suffix} isNew={isNew} onScanned={scanHint.hide} />
  );
  return (
    <>
      <View style={styles.header}>
        <Text variant="title" level={2} style={styles.title}>
          {t(title)}
        </Text>
        <ButtonIcon
          icon="QUESTION_FULL"
          color="GREY"
          fontSize={18}
          lineHeight={18}
          accessibilityLabel={t(helpLabel)}
          onPress={() => NavigationService.showModal({ screen: help })}
        />
      </View>
      {canScan && scanHint.isShown && <ScanHint onClose={scanHint.close}>{t(hint)}</ScanHint>}
      <PersonFields
        names={[number]}
        locked={locked}
        extraProps={{ [number]: { children: camera, showErrorMessageProfileDateNumber: true } }}
      />
    </>
  );
};

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', minHeight: 44 },
  title: { flex: 1 },
});

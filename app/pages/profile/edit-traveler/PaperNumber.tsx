import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { ButtonIcon } from '#/components/controls/button-icon';
import { useCanScan } from '#/components/form/camera/ScanButton';
import { PersonFields } from '#/components/form/person/PersonFields';
import { Text, useTexts } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import type { PersonField } from '#/models/person/PersonValues';
import type { RootState } from '#/store/asyncActions';
import { getPerson, type PersonOwner } from '#/store/savePerson';

import { hasPaper, type PaperKind, type PaperPlace } from '../shared/travelerParts';
import { ScanHint } from './ScanHint';
import { ScanPaper } from './ScanPaper';
import { useScanHint } from './useScanHint';

const papers = {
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
  place: PaperPlace;
  locked: readonly PersonField[];
  /** All is saved, and nothing can be changed any more. */
  isSettled: boolean;
  /** What was closed since somebody came to the traveller. */
  closedHints?: Set<PaperKind>;
}

/** The number of a paper: where it stands, and a camera that fills it in with the rest. */
export const PaperNumber = ({ owner, place, locked, isSettled, closedHints }: Props) => {
  const { kind, suffix } = place;
  const t = useTexts();
  const canScan = useCanScan() && !isSettled;
  const isNew = useSelector((state: RootState) => !hasPaper(getPerson(state, owner), place));
  const scanHint = useScanHint(owner, place, closedHints);
  const { title, help, helpLabel, hint } = papers[kind];
  const number = `${kind}Number${suffix}` as const;
  const camera = canScan && (
    <ScanPaper kind={kind} suffix={suffix} isNew={isNew} onRead={scanHint.hide} />
  );
  return (
    <>
      <View style={styles.head}>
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
        additions={{ [number]: { children: camera, showErrorMessageProfileDateNumber: true } }}
      />
    </>
  );
};

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', minHeight: 44 },
  title: { flex: 1 },
});

import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';

import { ButtonGeneral } from '#/components/controls/button-general';
import { Text, useTexts } from '#/components/text';
import { showMessage } from '#/config/showMessage';
import type { AppDispatch } from '#/store/asyncActions';
import { savePerson } from '#/store/savePerson';

import { checkErrorsTravelsDocs } from '../shared/checkErrorsTravelsDocs';
import type { PaperKind } from '../shared/travelerParts';
import { BoxTitle } from './PartBox';
import { arePapersRight } from './arePapersRight';
import { PaperPreview } from './PaperPreview';
import { useTraveler } from './TravelerContext';

const words = {
  passport: {
    title: 'NATIVE_PRO_APP_TRAVELDOCS_PASSPORTS_TITTLE',
    none: 'NATIVE_PRO_APP_TRAVELDOCS_NO_PASSPORT_SAVED',
    add: 'NATIVE_PRO_APP_TRAVELDOCS_ADD_NEW_PASSPORT',
    addOther: 'NATIVE_CKN_APP_PASSPORT_ADD_OTHER',
    update: 'updatePassport',
  },
  visa: {
    title: 'NATIVE_PRO_APP_TRAVELDOCS_VISAS_TITTLE',
    none: 'NATIVE_PRO_APP_TRAVELDOCS_NO_VISA_SAVED',
    add: 'NATIVE_PRO_APP_TRAVELDOCS_ADD_NEW_VISA',
    addOther: 'NATIVE_PRO_APP_TRAVELDOCS_ADD_NEW_VISA',
    update: 'updateVisa',
  },
} as const;

const suffixes = ['', '2'] as const;

/** Which of two papers is the main one. A choice shows at once, and goes back when the airline refuses it. */
const useMainPaper = (kind: PaperKind) => {
  const dispatch = useDispatch<AppDispatch>();
  const { owner, person } = useTraveler();
  const [chosen, setChosen] = useState<number>();
  const choose = async (index: number) => {
    if (chosen !== undefined) return;
    setChosen(index);
    const refusal = await dispatch(
      savePerson({
        owner,
        values: { [`${kind}Primary`]: index === 0, [`${kind}Primary2`]: index === 1 },
        shown: [`${kind}Primary`, `${kind}Primary2`],
        action: words[kind].update,
      }),
    );
    setChosen(undefined);
    if (refusal) void showMessage(checkErrorsTravelsDocs(refusal));
  };
  return { main: chosen ?? person[`${kind}s`].items.findIndex(({ primary }) => primary), choose };
};

/** The passports or the visas of a traveller. */
export const Papers = ({ kind }: { kind: PaperKind }) => {
  const t = useTexts();
  const traveler = useTraveler();
  const { main, choose } = useMainPaper(kind);
  const count = Math.min(traveler.person[`${kind}s`].items.length, suffixes.length);
  const { title, none, add, addOther } = words[kind];
  return (
    <View style={styles.papers}>
      <BoxTitle title={title} level={3} isComplete={arePapersRight(kind, traveler)} />
      {count === 0 && <Text tone="quiet">{t(none)}</Text>}
      <View
        {...(count > 1 && { role: 'radiogroup', 'aria-label': t(title) })}
        style={styles.papers}
      >
        {suffixes.slice(0, count).map((suffix, index) => (
          <PaperPreview
            key={suffix}
            kind={kind}
            suffix={suffix}
            choice={count > 1 ? { isMain: main === index, choose: () => choose(index) } : undefined}
          />
        ))}
      </View>
      {count < suffixes.length && (
        <ButtonGeneral
          type="outline"
          color="QV_LIGHT_BLUE"
          icon="PLUS"
          iconColor="QV_LIGHT_BLUE"
          disabled={traveler.owner === 'new'}
          onPress={() => traveler.edit(`${kind}${suffixes[count]!}`)}
        >
          {t(count === 0 ? add : addOther)}
        </ButtonGeneral>
      )}
    </View>
  );
};

const styles = StyleSheet.create({ papers: { gap: 12 } });

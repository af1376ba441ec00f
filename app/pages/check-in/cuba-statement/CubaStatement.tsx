import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import Markdown from '#/components/content/markdown/Markdown';
import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import Card from '#/components/layout/card/Card';
import { ConfirmFooter } from '#/components/page/ConfirmFooter';
import { Page } from '#/components/page/Page';
import { PageFooter } from '#/components/page/PageFooter';
import { Text, useTranslations } from '#/components/text';
import type { PropsOf } from '#/config/ScreenProps';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    INFORMATION_SCREEN_CHECKIN: {
      /** Name of the passenger. */
      name: string;
      /** Both callbacks receive the id of this screen, and must close it. */
      onAccept: (componentId: string) => unknown;
      onCancel: (componentId: string) => unknown;
    };
  }
}

const conditions = [1, 2, 3, 4] as const;

/** Asks whether the rules of the United States for travel to Cuba apply to a passenger. */
const CubaStatement = (props: PropsOf<'INFORMATION_SCREEN_CHECKIN'>) => {
  const { componentId, name, onAccept, onCancel } = props;
  const t = useTranslations();
  const [isSubjectToRules, setIsSubjectToRules] = useState(false);
  if (isSubjectToRules) {
    return (
      <Page footer={<ConfirmFooter accept={{ onPress: () => onAccept(componentId) }} />}>
        <Text variant="heading" level={1}>
          {t('NATIVE_CKI_MODAL_CUBA_TITLE_2', { name })}
        </Text>
        <Text>{t('NATIVE_CKI_MODAL_CUBA_STATEMENT_4')}</Text>
        <Text>{t('NATIVE_CKI_MODAL_CUBA_STATEMENT_6')}</Text>
      </Page>
    );
  }
  /** Both answers look the same, so that the app suggests neither. */
  const renderAnswer = (text: string, onPress: () => unknown) => (
    <ButtonGeneral
      size="big"
      type="outline"
      color="QV_LIGHT_BLUE"
      borderColor="GREY_LIGHT"
      style={styles.answer}
      onPress={onPress}
    >
      {text}
    </ButtonGeneral>
  );
  return (
    <Page
      footer={
        <PageFooter>
          <Text tone="secondary">{t('NATIVE_CKI_MODAL_CUBA_FOOTER_1')}</Text>
          <Text variant="strong">{t('NATIVE_CKI_MODAL_CUBA_FOOTER_2', { name })}</Text>
          <View style={styles.answers}>
            {renderAnswer(t('INIT_CUBA_NO'), () => onCancel(componentId))}
            {renderAnswer(t('INIT_CUBA_YES'), () => setIsSubjectToRules(true))}
          </View>
        </PageFooter>
      }
    >
      <Text variant="heading" level={1}>
        {t('NATIVE_CKI_MODAL_CUBA_TITLE_1', { name })}
      </Text>
      <Card>
        <Markdown>
          {conditions
            .map((number) => `- ${t(`NATIVE_CKN_USPERSONS_CONDITION${number}`)}`)
            .join('\n')}
        </Markdown>
      </Card>
    </Page>
  );
};

export default CubaStatement;

const styles = StyleSheet.create({
  answers: { flexDirection: 'row', gap: 12 },
  answer: { flex: 1 },
});

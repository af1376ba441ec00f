import { useEffect, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';

import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import Link from '#/components/controls/link/Link';
import { type InjectedFormProps, withForm } from '#/components/form/engine/withForm';
import { renderCheckBox } from '#/components/form/renderFields';
import Card from '#/components/layout/card/Card';
import { Page } from '#/components/page/Page';
import { useScreenName } from '#/components/page/useScreenName';
import { Text, useTranslations } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import type { PropsOf } from '#/config/ScreenProps';
import type { KeyEnding } from '#/config/texts/translationKeys';
import { colors, metrics } from '#/config/theme';
import { images } from '#/config/theme/images';
import { INFORMATION_SCREEN_FROM } from '#/models/booking/formIds';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    INFORMATION_SCREEN: {
      onSearch: () => unknown;
    };
  }
}

declare module '#/models/forms/FormFields' {
  interface FormFields {
    informationScreenForm: 'iUnderstand';
  }
}

const SECONDS_TO_READ = 3;

const purposes = Array.from(
  { length: 12 },
  (_, index) => String(index + 1) as KeyEnding<'NATIVE_APP_CUBA_TRAVEL_PURPOSE_'>,
);

const useSecondsToRead = (): number => {
  const [seconds, setSeconds] = useState(SECONDS_TO_READ);
  useEffect(() => {
    if (seconds === 0) return undefined;
    const timer = setTimeout(() => setSeconds(seconds - 1), 1000);
    return () => clearTimeout(timer);
  }, [seconds]);
  return seconds;
};

const Rules = () => {
  const t = useTranslations();
  const [showsList, setShowsList] = useState(false);
  return (
    <>
      <Text>{t('NATIVE_APP_CUBA_US_CITIZEN_STATEMENT_1')}</Text>
      <Text variant="strong">{t('NATIVE_APP_CUBA_US_CITIZEN_STATEMENT_2')}</Text>
      <View style={styles.row}>
        <Image source={images.WARNING_ICON_BLUE_CUBA} accessible={false} style={styles.icon} />
        <Text>{t('NATIVE_APP_CUBA_12_CATEGORIES')}</Text>
        <Link underline onPress={() => setShowsList(!showsList)}>
          {t(showsList ? 'NATIVE_APP_HIDE_LIST' : 'NATIVE_APP_SHOW_LIST')}
        </Link>
      </View>
      {showsList && (
        <View style={styles.list}>
          {purposes.map((purpose) => (
            <Text key={purpose}>{t(`NATIVE_APP_CUBA_TRAVEL_PURPOSE_${purpose}`)}</Text>
          ))}
        </View>
      )}
    </>
  );
};

type Props = PropsOf<'INFORMATION_SCREEN'>;

const Statement = (props: Props & InjectedFormProps) => {
  const { onSearch, dirty } = props;
  const t = useTranslations();
  const seconds = useSecondsToRead();
  const [hasRead, setHasRead] = useState(false);
  useScreenName(t('NATIVE_APP_CUBA_PERMITTED_TRAVEL'));

  const button = hasRead
    ? { text: t('TRANSACT_APP_SEARCH_FLIGHTS'), isDisabled: !dirty, onPress: onSearch }
    : {
        text:
          seconds > 0
            ? `${t('NATIVE_APP_CUBA_MODAL_CONTINUE_IN')} ${seconds}...`
            : t('NATIVE_BUTTON_CONTINUE'),
        isDisabled: seconds > 0,
        onPress: () => setHasRead(true),
      };
  return (
    <Page
      background="blue"
      footer={
        <View style={styles.footer}>
          {hasRead && renderCheckBox(t('NATIVE_APP_CUBA_STATE_BOOK_FLIGHT'), 'iUnderstand')}
          <View style={styles.row}>
            <Link underline onPress={() => NavigationService.dismissAllModals()}>
              {t('NATIVE_BUTTON_CANCEL')}
            </Link>
            <ButtonGeneral
              size="big"
              disabled={button.isDisabled}
              style={styles.button}
              onPress={button.onPress}
            >
              {button.text}
            </ButtonGeneral>
          </View>
        </View>
      }
    >
      <Card style={styles.card}>
        <Text variant="heading" level={1}>
          {t('NATIVE_APP_CUBA_PERMITTED_TRAVEL')}
        </Text>
        {hasRead ? <Text>{t('NATIVE_APP_CUBA_US_CITIZEN_STATEMENT_4')}</Text> : <Rules />}
      </Card>
    </Page>
  );
};

const StatementForm = withForm<Props>({
  form: INFORMATION_SCREEN_FROM,
  initialValues: { iUnderstand: false },
})(Statement);

const PermittedTravel = (props: Props) => <StatementForm {...props} />;

export default PermittedTravel;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 16 },
  icon: { width: 32, height: 32, resizeMode: 'contain' },
  list: { gap: 8 },
  card: { flexGrow: 1, gap: 16 },
  footer: { padding: metrics.padding, backgroundColor: colors.WHITE },
  button: { flex: 1 },
});

import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import Icon from '#/components/controls/icon/Icon';
import IconRound from '#/components/controls/icon-round/IconRound';
import Touchable from '#/components/controls/touchable/Touchable';
import { Page } from '#/components/page/Page';
import { PageComponent } from '#/components/page/PageComponent';
import { Text, useTranslations } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import { createTopBar } from '#/config/createTopBar';
import { ScreenNames } from '#/config/ScreenNames';
import type { PropsOf } from '#/config/ScreenProps';
import { colors } from '#/config/theme';
import type { PreferredFareFamily } from '#/models/booking/searchForm';
import type { RootState } from '#/store/asyncActions';
import { manualActivationProps } from '#/platform/keyboard';
import { type FareFamilyOffer, getSearchForm } from '#/store/booking/bookingSearch';

import { useSelectAndClose } from '../shared/useSelectAndClose';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    BOOKING_FARES_MODAL: {
      availableFaresByFamily: readonly FareFamilyOffer[];
      onItemSelected: (family: PreferredFareFamily | null) => void;
    };
  }
}

interface RowProps {
  family: FareFamilyOffer;
  isSelected: boolean;
  isDisabled: boolean;
  onPress: () => void;
}

const FamilyRow = ({ family, isSelected, isDisabled, onPress }: RowProps) => {
  const color = colors[family.color];
  return (
    <Touchable
      aria-checked={isSelected}
      aria-label={`${family.name}, ${family.description}`}
      disabled={isDisabled}
      onPress={onPress}
      role="radio"
      style={styles.row}
    >
      <IconRound
        background={family.color}
        color="WHITE"
        icon={family.iconName}
        iconSize={family.iconSize}
        size={50}
      />
      <View style={styles.texts}>
        <Text variant="title">{family.name}</Text>
        <Text tone="secondary">{family.description}</Text>
      </View>
      <View
        style={[styles.check, { borderColor: color }, isSelected && { backgroundColor: color }]}
      >
        {isSelected && <Icon color="WHITE" lineHeight={12} name="CHECK" size={12} />}
      </View>
    </Touchable>
  );
};

type Props = PropsOf<'BOOKING_FARES_MODAL'>;

const Content = ({ availableFaresByFamily, onItemSelected }: Props) => {
  const t = useTranslations();
  const selectedCode = useSelector((state: RootState) => getSearchForm(state).fareFamily?.code);
  const [isClosing, setIsClosing] = useState(false);
  const selectFamily = useSelectAndClose(({ code, name }: FareFamilyOffer) => {
    setIsClosing(true);
    onItemSelected(code === selectedCode ? null : { code, name });
  });
  return (
    <Page background="white" padded={false}>
      <View style={styles.header}>
        <Text tone="secondary">
          {t('NATIVE_FARES_MODAL_HEADER_TITLE') + t('NATIVE_FARES_MODAL_HEADER_SUBTITLE')}
        </Text>
        <Touchable
          role="link"
          onPress={() => NavigationService.showModal({ screen: ScreenNames.BOOKING_EXPLORE_FARES })}
          style={styles.explore}
        >
          <Text tone="link" style={styles.underlined}>
            {t('NATIVE_BOOK_A_FLIGHT_EXPLORE_FARES')}
          </Text>
          <View style={styles.infoIcon}>
            <Icon name="INFO" color="QV_LIGHT_BLUE" size={10} lineHeight={12} />
          </View>
        </Touchable>
      </View>
      {availableFaresByFamily.length === 0 && (
        <Text style={styles.noRoute}>{t('NATIVE_FARES_MODAL_NO_ROUTE')}</Text>
      )}
      <View
        {...manualActivationProps}
        aria-label={t('NATIVE_PAGETITLE_FARES_MODAL')}
        role="radiogroup"
      >
        {availableFaresByFamily.map((family) => (
          <FamilyRow
            key={family.code}
            family={family}
            isSelected={family.code === selectedCode}
            isDisabled={isClosing}
            onPress={() => selectFamily(family)}
          />
        ))}
      </View>
    </Page>
  );
};

export default class FareFamilyPicker extends PageComponent<Props> {
  static navigatorOptions = createTopBar({
    title: 'NATIVE_PAGETITLE_FARES_MODAL',
    showClose: true,
  });

  pageName = 'FaresModal';
  Content = Content;
}

const styles = StyleSheet.create({
  noRoute: { padding: 16 },
  header: { padding: 16, paddingBottom: 4, backgroundColor: colors.GREY_BACKGROUND },
  explore: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-end',
    gap: 8,
    minHeight: 44,
  },
  underlined: { textDecorationLine: 'underline' },
  infoIcon: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 22,
    height: 22,
    borderWidth: 1,
    borderRadius: 11,
    borderColor: colors.QV_LIGHT_BLUE,
  },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    padding: 16,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.GREY_LIGHT_EXTRA,
  },
  texts: { flex: 1, gap: 2 },
  check: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 24,
    height: 24,
    borderWidth: 1,
    borderRadius: 12,
  },
});

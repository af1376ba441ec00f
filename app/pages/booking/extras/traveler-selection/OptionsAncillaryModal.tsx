import { useSelector } from 'react-redux';

import { CheckboxRow } from '#/components/extras/CheckboxRow';
import { ExtraNote } from '#/components/extras/ExtraNote';
import { MoreInformation } from '#/components/extras/MoreInformation';
import Card from '#/components/layout/card/Card';
import { useBookingCart } from '#/components/step';
import { Text, useTranslations } from '#/components/text';
import { sumAmounts } from '#/models/base/money';
import type { AncillaryOfferUIModel } from '#/models/booking/bookingOffers';
import type { RootState } from '#/store/asyncActions';

import { BoxPrice } from '../BoxPrice';
import { ExtraModal } from '../ExtraModal';
import { type ExtraSelectionProps, createExtraSelectionScreen } from './createExtraSelectionScreen';
import { KitOptions } from './KitOptions';
import { getTravelerKits, getSelectedKitPrice } from './kits';
import { useExtraTracking } from './useExtraTracking';
import { useCheckedKeys } from './useCheckedKeys';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    BOOKING_ANCILLARIES_OPTIONS_ANCILLARY_MODAL: { ancillaryItem: AncillaryOfferUIModel };
  }
}

const OptionsAncillaryModal = ({ ancillaryItem, cart, product }: ExtraSelectionProps) => {
  const { cms } = ancillaryItem;
  const t = useTranslations();
  const { save } = useBookingCart();
  const texts = useSelector(({ booking }: RootState) => booking.cmsAncillaries);
  const { trackChange } = useExtraTracking(ancillaryItem);
  const kits = getTravelerKits(cart, product, texts);
  const options = kits.flatMap((kit) => kit.options);
  const types = [...new Set(options.map((option) => option.product.type))];
  const keys = options.map(({ key }) => key);
  const checkedKeys = useCheckedKeys(
    options.filter(({ isInCart }) => isInCart).map(({ key }) => key),
  );
  const allState = checkedKeys.getState(keys);
  const bundlePrice = product.getTotal() ?? 0;
  const currencyCode = cart.getCurrencyCode() ?? '';

  const saveChoice = async () => {
    trackChange(
      kits.map(({ traveler }) => traveler),
      options.map(({ isInCart }) => isInCart),
      keys.map(checkedKeys.has),
    );
    const getProducts = (isChecked: boolean) =>
      Object.fromEntries(
        kits.map((kit) => {
          const { isFullKit } = getSelectedKitPrice(kit, bundlePrice, checkedKeys.has);
          return [
            kit.traveler.indexId,
            kit.options
              .filter(({ key }) => (isFullKit || checkedKeys.has(key)) === isChecked)
              .map((option) => option.product),
          ];
        }),
      );
    const changed = cart.setOptionTravelerAncillaryToMultipleTravelers(
      product,
      getProducts(true),
      getProducts(false),
    );
    return (await save(changed)) !== undefined;
  };

  return (
    <ExtraModal
      extra={cms}
      title={cms?.headline}
      text={cms?.description}
      notes={
        <>
          {types.map((type) => (
            <ExtraNote key={type} type={type} />
          ))}
          <MoreInformation types={types} />
          {kits.length < cart.getNumberOfNonInfantTravelers() && (
            <Text>{t('NATIVE_BOOKING_KIT_AGES')}</Text>
          )}
          <BoxPrice offer={ancillaryItem} cart={cart} />
        </>
      }
      pages={[
        <>
          {kits.length > 1 && (
            <Card padding={16} paddingVertical={4}>
              <CheckboxRow
                name={t('NATIVE_BOOKING_ANCILLARY_ZONDA_KIT_LABEL_SELECT_ALL')}
                isChecked={allState}
                onPress={() => checkedKeys.setAll(keys, allState !== true)}
              />
            </Card>
          )}
          {kits.map((kit, index) => (
            <KitOptions
              key={kit.traveler.indexId}
              {...{ kit, index, bundlePrice, currencyCode, checkedKeys }}
            />
          ))}
        </>,
      ]}
      total={sumAmounts(
        kits.map((kit) => getSelectedKitPrice(kit, bundlePrice, checkedKeys.has).total),
      )}
      currencyCode={currencyCode}
      onSave={saveChoice}
    />
  );
};

export default createExtraSelectionScreen(OptionsAncillaryModal);

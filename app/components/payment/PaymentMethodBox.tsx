import {
  Fragment,
  memo,
  type ReactNode,
  useDeferredValue,
  useEffect,
  useRef,
  useState,
} from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import ButtonFlat from '#/components/controls/button-flat/ButtonFlat';
import { KorvelBlue } from '#/components/controls/svg-icons';
import Touchable from '#/components/controls/touchable/Touchable';
import { useFormScrollRef } from '#/components/form/engine/FormScrollView';
import Card from '#/components/layout/card/Card';
import { softShadow } from '#/components/layout/card/softShadow';
import { flexWithMinTextWidth } from '#/components/layout/flexWithMinTextWidth';
import { useStableCallback } from '#/components/page/useStableCallback';
import { Text, useTranslations } from '#/components/text';
import { colors } from '#/config/theme';
import type { ImageKey } from '#/config/theme/images';
import { getCardTypeImageKey } from '#/models/profile/cardHelpers';
import type { SavedCard } from '#/models/profile/savedCards';
import { isMotionReduced } from '#/platform/motion';
import type { RootState } from '#/store/asyncActions';
import { getBankCards } from '#/store/profile/paymentCards';
import { getMember } from '#/store/sessionSelectors';

import { NewCardForm } from './NewCardForm';
import { NewGiftCardForm } from './NewGiftCardForm';
import { isGiftCardMethod, type PaymentMethod, PaymentTypesTitleKeyEnum } from './paymentMethods';
import { PointsBalanceNotice } from './PointsBalanceNotice';
import { PaymentImage } from './PaymentImage';
import { SavedCards, useSelectedSavedCard } from './SavedCards';
import { PaymentSplit } from './PaymentSplit';
import type { PaymentFormState } from './usePayment';

const HEADER = 80;

const CARDS: readonly ImageKey[] = [
  'PAYMENT_METHOD_MASTER',
  'PAYMENT_METHOD_VISA',
  'PAYMENT_METHOD_AMEX',
  'PAYMENT_METHOD_CARNET',
];

const METHOD_IMAGES: Readonly<Record<PaymentMethod, readonly ImageKey[]>> = {
  CARD: CARDS,
  UATP: ['UATP_LOGO_LARGE'],
  POINTS: [],
  MIXED_CARD_POINTS: ['PAYMENT_METHOD_CARDS'],
  MIXED_UATP_POINTS: ['UATP_LOGO_LARGE'],
};

const paysWithPoints = (method: PaymentMethod) => method.endsWith('POINTS');

interface MethodImagesProps {
  method: PaymentMethod;
  brand: string;
}

const MethodImages = memo(({ method, brand }: MethodImagesProps) => (
  <View aria-hidden style={styles.images}>
    {METHOD_IMAGES[method].map((key, index, { length }) => (
      <Fragment key={key}>
        {index > 0 && <View style={styles.line} />}
        <View
          style={length > 1 && brand !== '' && key !== `PAYMENT_METHOD_${brand}` && styles.pale}
        >
          <PaymentImage name={key} width={24} />
        </View>
      </Fragment>
    ))}
    {paysWithPoints(method) && (
      <Fragment>
        {METHOD_IMAGES[method].length > 0 && <Text tone="secondary">+</Text>}
        <KorvelBlue width={48} height={22} />
      </Fragment>
    )}
  </View>
));

const NO_CARDS: readonly SavedCard[] = [];

const useSavedCards = (method: PaymentMethod): readonly SavedCard[] =>
  useSelector((state: RootState) => {
    const member = getMember(state);
    if (!member || method === 'POINTS') return NO_CARDS;
    return isGiftCardMethod(method) ? member.uatpCreditCards.items : getBankCards(state);
  });

interface ContentProps {
  method: PaymentMethod;
  isOpenedByUser: boolean;
  payment: PaymentFormState;
  hasBilling: boolean;
  terms?: ReactNode;
  onNumberChange: (ccNumber: string) => void;
}

interface CardsProps extends ContentProps {
  cards: readonly SavedCard[];
  choice: ReturnType<typeof useSelectedSavedCard>;
  isAdding: boolean;
  setIsAdding: (isAdding: boolean) => void;
}

const Cards = (props: CardsProps) => {
  const { method, payment, hasBilling, onNumberChange, cards, choice, isAdding, setIsAdding } =
    props;
  const t = useTranslations();
  const { setEntry, failureCount } = payment;
  // `payable` is a new object in every render.
  const [contact] = useState(payment.payable.contact);
  const isGift = isGiftCardMethod(method);
  const switchTo = (adds: boolean) => () => {
    setEntry(undefined);
    choice.select(undefined);
    setIsAdding(adds);
  };

  if (method === 'POINTS') {
    return <Text tone="secondary">{t('NATIVE_PAYMENT_POINTS_ONLY')}</Text>;
  }
  if (!isAdding) {
    const another = t(isGift ? 'NATIVE_CHECKOUT_ADD_OTHER_UATP' : 'NATIVE_CHECKOUT_ADD_OTHER_CARD');
    const add = t('NATIVE_CHECKOUT_ADD_OTHER_CARD_BUTTON');
    return (
      <>
        <Text level={3} tone="secondary">
          {t('NATIVE_CHECKOUT_SAVED_CARDS')}
        </Text>
        <SavedCards
          {...{ cards, failureCount }}
          selectedCard={choice.selectedCard}
          onSelect={choice.select}
          canDeselect={hasBilling}
          onEntryChange={setEntry}
        />
        <View style={styles.other}>
          <Text tone="secondary" style={styles.otherText}>
            {another}
          </Text>
          <ButtonFlat
            isFullWidth={false}
            icon="PLUS"
            accessibilityLabel={`${add}: ${another}`}
            onPress={switchTo(true)}
          >
            {add}
          </ButtonFlat>
        </View>
      </>
    );
  }
  return (
    <>
      {cards.length > 0 && (
        <ButtonFlat isFullWidth={false} onPress={switchTo(false)} style={styles.back}>
          {t('NATIVE_CHECKOUT_SELECT_CARD_BUTTON')}
        </ButtonFlat>
      )}
      {isGift ? (
        <NewGiftCardForm contact={contact} onEntryChange={setEntry} />
      ) : (
        <NewCardForm
          {...{ hasBilling, contact, failureCount, onNumberChange }}
          onEntryChange={setEntry}
        />
      )}
    </>
  );
};

const SCROLL_MARGIN = 16;

const useScrollIntoView = (isRendered: boolean) => {
  const contentRef = useRef<View>(null);
  const scrollRef = useFormScrollRef();
  useEffect(() => {
    const page = scrollRef?.current;
    const frame = page?.getNativeScrollRef();
    if (!isRendered || !frame || !contentRef.current) return;
    const visibleArea = frame.getBoundingClientRect();
    const { top, bottom } = contentRef.current.getBoundingClientRect();
    const y = frame.scrollTop + top - visibleArea.top - HEADER - SCROLL_MARGIN;
    if (bottom > visibleArea.bottom) page?.scrollTo({ y, animated: !isMotionReduced() });
  }, [isRendered, scrollRef]);
  return contentRef;
};

const Content = (props: ContentProps) => {
  const { method, isOpenedByUser, payment, terms } = props;
  const cards = useSavedCards(method);
  const choice = useSelectedSavedCard(cards);
  const [isAdding, setIsAdding] = useState(cards.length === 0);
  const isFullyRendered = useDeferredValue(true, false);
  const contentRef = useScrollIntoView(isFullyRendered && isOpenedByUser);
  return (
    <View ref={contentRef} style={styles.content}>
      <Cards {...props} {...{ cards, choice, isAdding, setIsAdding }} />
      {isFullyRendered && (
        <>
          <PaymentSplit
            due={payment.payable.due}
            entry={payment.entry}
            selectedCard={isAdding ? undefined : choice.selectedCard}
            isAdding={isAdding}
          />
          <PointsBalanceNotice points={payment.payable.due.points} />
          {terms && <View style={styles.terms}>{terms}</View>}
        </>
      )}
    </View>
  );
};

interface Props extends Omit<ContentProps, 'isOpenedByUser' | 'onNumberChange'> {
  isOpen: boolean;
  onOpen: () => void;
}

export const PaymentMethodBox = ({ isOpen, onOpen, ...content }: Props) => {
  const t = useTranslations();
  const [brand, setBrand] = useState('');
  const [isOpenedByUser, setIsOpenedByUser] = useState(false);
  const open = () => {
    setIsOpenedByUser(true);
    onOpen();
  };
  const readBrand = useStableCallback((ccNumber: string) =>
    setBrand(ccNumber && (getCardTypeImageKey(ccNumber) ?? 'UNKNOWN')),
  );
  return (
    <Card padding={0} style={[softShadow, styles.box, isOpen && styles.openBox]}>
      <Touchable
        aria-expanded={isOpen}
        onPress={content.method === 'POINTS' ? undefined : open}
        style={styles.header}
      >
        <Text variant="title" style={flexWithMinTextWidth}>
          {t(PaymentTypesTitleKeyEnum[content.method])}
        </Text>
        <MethodImages method={content.method} brand={brand} />
      </Touchable>
      {isOpen && (
        <Content {...content} isOpenedByUser={isOpenedByUser} onNumberChange={readBrand} />
      )}
    </Card>
  );
};

const styles = StyleSheet.create({
  box: { borderWidth: 1.5, borderColor: colors.TRANSPARENT },
  openBox: { borderColor: colors.QV_LIGHT_BLUE },
  header: {
    flexDirection: 'row',
    // The logos move below the text only if there is no space beside it.
    flexWrap: 'wrap',
    alignItems: 'center',
    alignContent: 'center',
    columnGap: 12,
    rowGap: 4,
    minHeight: HEADER,
    paddingHorizontal: 16,
    paddingVertical: 8,
  },
  images: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  line: { width: StyleSheet.hairlineWidth, height: 14, backgroundColor: colors.GREY_LIGHT },
  pale: { opacity: 0.1 },

  content: { paddingHorizontal: 16, paddingBottom: 16 },
  terms: { marginTop: 16 },

  other: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingTop: 16 },
  otherText: { flex: 1 },
  back: { marginBottom: 20 },
});

import { useEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import type { PaymentEntry } from '#/store/payment/paymentEntry';
import { isValidSecurityCode } from '#/components/payment/SecurityCodeInput';
import { clearSecurityCode, getUnmaskedCard } from '#/store/payment/unmaskedCards';
import type { BaseModel } from '#/models/base/BaseModel';
import { getBanks, getCashFormOfPayment, SINGLE_PAYMENT } from '#/models/booking/financing';
import type { Installment } from '#/models/booking/bookingFormsOfPayment';
import { isCardExpired, isCreditCard } from '#/models/profile/cardHelpers';
import type { SavedCard } from '#/models/profile/savedCards';
import type { AppDispatch, RootState } from '#/store/asyncActions';
import { setCashFeeCharge, setMSIdetails } from '#/store/bookingFlowActions';

import { type EnteredCard, useCards } from './useCards';

interface InstallmentPlan {
  /** The brand that it was chosen for. */
  cardType?: string | null;
  bank?: string;
  installments?: Installment;
}

const getEnteredCode = (card: SavedCard | undefined): string => {
  const typed = getUnmaskedCard(card);
  return typed?.kind === 'new-card' ? typed.card.cvc : '';
};

const toCardEntry = (
  card: SavedCard,
  code: string,
  plan: InstallmentPlan,
): PaymentEntry | undefined => {
  if (isCardExpired(card.expiryDate)) return undefined;
  const typed = getUnmaskedCard(card);
  if (!isCreditCard(card))
    return typed ?? { kind: 'gift-card', ...pickGiftCardFields(card), isSaved: true };
  if (!isValidSecurityCode(code, card.cardType)) return undefined;
  return typed?.kind === 'new-card'
    ? { ...typed, ...plan, card: { ...typed.card, cvc: code } }
    : { kind: 'saved-card', card, securityCode: code, ...plan };
};

const pickGiftCardFields = ({ cardCode, expiryDate, ...card }: SavedCard) => ({
  cardCode,
  expiryDate,
  email: card.email,
});

/** Tells the cart what the plan, or paying in cash, adds to its total. */
const useSyncPaymentFees = (installments: Installment, cash?: BaseModel | null) => {
  const dispatch = useDispatch<AppDispatch>();
  const { numberOfMonths = 1, installmentFee } = installments;
  const { total, totalTax } = installmentFee ?? {};
  const cashFee = cash?.get<number>('fee.total') ?? 0;
  const cashTax = cash?.get<number>('fee.totalTax') ?? 0;
  useEffect(() => {
    dispatch(setMSIdetails({ total: total ?? 0, numberOfMonths, tax: totalTax ?? 0 }));
  }, [dispatch, total, totalTax, numberOfMonths]);
  useEffect(() => {
    dispatch(setCashFeeCharge(cashFee, cashTax));
  }, [dispatch, cashFee, cashTax]);
  // The steps before this one tell the price without them.
  useEffect(
    () => () => {
      dispatch(setMSIdetails({ total: 0, numberOfMonths: 1, tax: 0 }));
      dispatch(setCashFeeCharge(0, 0));
    },
    [dispatch],
  );
};

/** How the traveller wants to pay: by which card, in how many months, or in cash. */
export const usePaymentSelection = () => {
  const { cards, enter } = useCards();
  const forms = useSelector(({ booking }: RootState) => booking.paymentMethods);
  const isFareLocked = useSelector(
    ({ booking }: RootState) => booking.bookingShoppingCart?.isFareLockOfferSelected === true,
  );
  const [wantsCash, setCash] = useState(false);
  const [acceptsTerms, setAcceptsTerms] = useState(false);
  // Whoever comes back to this step pays with the card that they typed last.
  const [cardIndex, setPlace] = useState(getUnmaskedCard(cards.at(-1)) ? cards.length - 1 : 0);
  const [codes, setCodes] = useState<ReadonlyMap<SavedCard, string>>(new Map());
  const [plan, setPlan] = useState<InstallmentPlan>({});

  const card = cards[cardIndex];
  const cardType = card && isCreditCard(card) ? card.cardType : undefined;
  // American Express finances its cards by itself.
  const [firstBank] = cardType === 'AMEX' ? getBanks(forms, cardType) : [];
  // A fare is held for little money: at once, and by card. Whoever was signed out has another card in the same place.
  const isPlanned = !isFareLocked && plan.cardType === cardType;
  const { bank = firstBank, installments = SINGLE_PAYMENT } = isPlanned ? plan : {};
  const cash = getCashFormOfPayment(forms);
  const canPayCash = !isFareLocked && cash !== undefined;
  const isCash = wantsCash && canPayCash;
  const getSecurityCode = (one: SavedCard) => codes.get(one) ?? getEnteredCode(one);
  useSyncPaymentFees(
    isCash ? SINGLE_PAYMENT : installments,
    isCash ? cash.cashFeeCharge : undefined,
  );

  const getEntry = (): PaymentEntry | undefined => {
    if (isCash) return acceptsTerms ? { kind: 'cash', fee: cash.cashFeeCharge } : undefined;
    return card && toCardEntry(card, getSecurityCode(card), { bank, installments });
  };

  return {
    cards,
    cardIndex,
    isFareLocked,
    canPayCash,
    isCashUnavailableForFareLock: isFareLocked && cash !== undefined,
    bank,
    installments,
    isCash,
    acceptsTerms,
    cardType,
    getSecurityCode,
    entry: getEntry(),
    /** The code that was typed for a card stays with it when the card is corrected. */
    enter: (entered: EnteredCard, former?: SavedCard) => {
      const code = former && codes.get(former);
      const drawn = enter(entered, former);
      if (code) setCodes(new Map(codes).set(drawn, code));
    },
    setCash,
    setAcceptsTerms,
    setCode: (one: SavedCard, code: string) => setCodes(new Map(codes).set(one, code)),
    /** After a payment that failed it has to be typed anew. */
    clearSecurityCode: () => {
      if (!card) return;
      clearSecurityCode(card);
      setCodes(new Map(codes).set(card, ''));
    },
    /** Another card has another bank. */
    setCardIndex: (next: number) => {
      if (next !== cardIndex) setPlan({});
      setPlace(next);
    },
    setBank: (next: string) => setPlan({ cardType, bank: next }),
    setInstallments: (next: Installment) => setPlan({ cardType, bank, installments: next }),
  };
};

export type PaymentSelection = ReturnType<typeof usePaymentSelection>;

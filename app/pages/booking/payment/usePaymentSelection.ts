import { useEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import { setCashFeeCharge, setMSIdetails } from '#/store/booking/bookingFlowActions';
import type { PaymentEntry } from '#/store/payment/paymentEntry';
import { toSavedCardEntry } from '#/components/payment/toSavedCardEntry';
import { clearSecurityCode, getUnmaskedCard } from '#/store/payment/unmaskedCards';
import type { BaseModel } from '#/models/base/BaseModel';
import { getBanks, getCashFormOfPayment, SINGLE_PAYMENT } from '#/models/booking/financing';
import type { Installment } from '#/models/booking/bookingFormsOfPayment';
import { isCardExpired, isCreditCard } from '#/models/profile/cardHelpers';
import type { SavedCard } from '#/models/profile/savedCards';
import type { AppDispatch, RootState } from '#/store/asyncActions';

import { type EnteredCard, useCards } from './useCards';

interface InstallmentPlan {
  cardType?: string | null;
  bank?: string;
  installments?: Installment;
}

const getEnteredCode = (card: SavedCard | undefined): string => {
  const unmaskedCard = getUnmaskedCard(card);
  return unmaskedCard?.kind === 'new-card' ? unmaskedCard.card.cvc : '';
};

const toCardEntry = (
  card: SavedCard,
  code: string,
  plan: InstallmentPlan,
): PaymentEntry | undefined => {
  if (isCardExpired(card.expiryDate)) return undefined;
  const unmaskedCard = getUnmaskedCard(card);
  if (unmaskedCard?.kind === 'gift-card') return unmaskedCard;
  const entry = toSavedCardEntry(card, code);
  if (entry?.kind !== 'saved-card') return entry;
  return unmaskedCard
    ? { ...unmaskedCard, ...plan, card: { ...unmaskedCard.card, cvc: code } }
    : { ...entry, ...plan };
};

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
  // The earlier steps show the price without these fees.
  useEffect(
    () => () => {
      dispatch(setMSIdetails({ total: 0, numberOfMonths: 1, tax: 0 }));
      dispatch(setCashFeeCharge(0, 0));
    },
    [dispatch],
  );
};

export const usePaymentSelection = () => {
  const { cards, addEnteredCard } = useCards();
  const paymentMethods = useSelector(({ booking }: RootState) => booking.paymentMethods);
  const isFareLocked = useSelector(
    ({ booking }: RootState) => booking.bookingShoppingCart?.isFareLockOfferSelected === true,
  );
  const [wantsCash, setWantsCash] = useState(false);
  const [acceptsTerms, setAcceptsTerms] = useState(false);
  // If the user comes back to this step, the card that they entered last is selected.
  const [cardIndex, setCardIndex] = useState(getUnmaskedCard(cards.at(-1)) ? cards.length - 1 : 0);
  const [codes, setCodes] = useState<ReadonlyMap<SavedCard, string>>(new Map());
  const [plan, setPlan] = useState<InstallmentPlan>({});

  const card = cards[cardIndex];
  const cardType = card && isCreditCard(card) ? card.cardType : undefined;
  // American Express finances its cards itself, so the user selects no bank.
  const [firstBank] = cardType === 'AMEX' ? getBanks(paymentMethods, cardType) : [];
  // A fare lock costs little, so it is paid at once and by card. After a sign-out, this index may
  // have another card, so the plan must match its brand.
  const hasPlan = !isFareLocked && plan.cardType === cardType;
  const { bank = firstBank, installments = SINGLE_PAYMENT } = hasPlan ? plan : {};
  const cash = getCashFormOfPayment(paymentMethods);
  const isCashOffered = cash !== undefined;
  const canPayCash = !isFareLocked && isCashOffered;
  const isCash = wantsCash && canPayCash;
  const getSecurityCode = (savedCard: SavedCard) =>
    codes.get(savedCard) ?? getEnteredCode(savedCard);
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
    isCashOffered,
    /** False for a fare lock, even if cash is offered. */
    canPayCash,
    bank,
    installments,
    isCash,
    acceptsTerms,
    cardType,
    getSecurityCode,
    entry: getEntry(),
    /** Keeps the entered security code when the card is corrected. */
    saveEnteredCard: (entered: EnteredCard, replacedCard?: SavedCard) => {
      const code = replacedCard && codes.get(replacedCard);
      const maskedCard = addEnteredCard(entered, replacedCard);
      if (code) setCodes(new Map(codes).set(maskedCard, code));
    },
    setWantsCash,
    setAcceptsTerms,
    setCode: (savedCard: SavedCard, code: string) => setCodes(new Map(codes).set(savedCard, code)),
    clearSecurityCode: () => {
      if (!card) return;
      clearSecurityCode(card);
      setCodes(new Map(codes).set(card, ''));
    },
    /** Resets the plan, as another card may be from another bank. */
    selectCard: (next: number) => {
      if (next !== cardIndex) setPlan({});
      setCardIndex(next);
    },
    setBank: (next: string) => setPlan({ cardType, bank: next }),
    setInstallments: (next: Installment) => setPlan({ cardType, bank, installments: next }),
  };
};

export type PaymentSelection = ReturnType<typeof usePaymentSelection>;

import { createHash, randomBytes, randomUUID, scryptSync, timingSafeEqual } from 'node:crypto';
import { ApiError, sessionExpiredError } from '../server/responses';
import type { ApiRequest } from '../server/apiRequest';
import type { JsonRecord } from '../jsonRecords';
import type { Member, Person, SavedCard } from './types';

const getEmail = ({ person }: Member): string => String(person.fields.email ?? '').toLowerCase();

const withoutZeros = (number: string): string => number.trim().replace(/^0+/, '');

const COST = { N: 4096 };

/** The salt comes before the dot. */
export function hashPassword(password: string, salt = randomBytes(16).toString('hex')): string {
  return `${salt}.${scryptSync(password, salt, 32, COST).toString('hex')}`;
}

export function verifyPassword(password: string, hash: string): boolean {
  const enteredHash = hashPassword(password, hash.split('.')[0]);
  return (
    enteredHash.length === hash.length &&
    timingSafeEqual(Buffer.from(enteredHash), Buffer.from(hash))
  );
}

/** Checks only the format, because comparing a password is slow on purpose. */
export const isPasswordHash = (hash: string): boolean => /^[\da-f]{32}\.[\da-f]{64}$/.test(hash);

const hashToken = (token: string): string => createHash('sha256').update(token).digest('hex');

export class MemberRepository {
  private readonly members = new Map<string, Member>();
  private readonly builtIn = new Map<string, string>();
  private readonly sessions = new Map<string, string>();
  private lastNumber = 100300000;
  private lastId = 5000;

  nextId(): number {
    this.lastId += 1;
    return this.lastId;
  }

  nextNumber(): string {
    this.lastNumber += 1;
    return String(this.lastNumber);
  }

  add(member: Member): Member {
    const { ffNumber, person, travellers, cards, giftCards } = member;
    const ids = [person, ...travellers, ...cards, ...giftCards].map(({ id }) => id);
    this.lastId = Math.max(this.lastId, ...ids);
    this.lastNumber = Math.max(this.lastNumber, Number(ffNumber));
    this.members.set(ffNumber, member);
    return member;
  }

  addBuiltIn(member: Member) {
    this.builtIn.set(member.ffNumber, JSON.stringify(member));
    this.add(member);
  }

  getModified(): Member[] {
    return [...this.members.values()].filter(
      (member) => this.builtIn.get(member.ffNumber) !== JSON.stringify(member),
    );
  }

  find(account: string): Member | undefined {
    if (!account.includes('@')) return this.members.get(withoutZeros(account));
    return [...this.members.values()].find((member) => getEmail(member) === account.toLowerCase());
  }

  /**
   * Finds the saved card for a payment. Bookings refer to it by its masked number. If two cards
   * have the same one, brand and expiry date decide. If that is ambiguous, no card is returned.
   */
  findSavedCard({ cardId, ccNumber, cardCode, expiryDate }: JsonRecord, member?: Member) {
    if (cardId && !member) throw sessionExpiredError();
    // If the card was removed in the meantime, only the payment fails, and the member stays signed
    // in.
    if (cardId) return member?.cards.find(({ id }) => String(id) === String(cardId));
    const cards = member?.cards.filter(({ maskedCreditCard }) => maskedCreditCard === ccNumber);
    const isSameCard = ({ fields }: SavedCard) =>
      fields.cardCode === cardCode && fields.expiryDate === expiryDate;
    return cards?.find(isSameCard) ?? (cards?.length === 1 ? cards[0] : undefined);
  }

  signIn(member: Member): string {
    const token = randomUUID();
    this.sessions.set(hashToken(token), member.ffNumber);
    return token;
  }

  signOut(token: string) {
    this.sessions.delete(hashToken(token));
  }

  /** Ends all sessions of the member, because the old password may be known to others. */
  changePassword(member: Member, password: string) {
    member.passwordHash = hashPassword(password);
    for (const [hash, ffNumber] of this.sessions) {
      if (ffNumber === member.ffNumber) this.sessions.delete(hash);
    }
  }

  allSessions(): Map<string, string> {
    return this.sessions;
  }

  restoreSessions(sessions: Map<string, string>) {
    for (const [hash, ffNumber] of sessions) this.sessions.set(hash, ffNumber);
  }

  findSignedIn({ headers }: ApiRequest): Member | undefined {
    return this.requireTokenHolder(headers['user-token']);
  }

  /**
   * Throws if the session has expired, so that the member does not continue as a guest without
   * noticing.
   */
  requireTokenHolder(token: string | undefined): Member | undefined {
    const member = token ? this.findByToken(token) : undefined;
    if (token && !member) throw sessionExpiredError();
    return member;
  }

  findByToken(token: string): Member | undefined {
    return this.members.get(this.sessions.get(hashToken(token)) ?? '');
  }

  requireSignedIn(request: ApiRequest): Member {
    const member = this.findSignedIn(request);
    if (!member) throw sessionExpiredError();
    return member;
  }
}

/** Deduct points before the sale, so that they cannot be spent twice. */
export function redeemPoints(member: Member | undefined, points: number) {
  if (!member || member.balance < points) {
    throw new ApiError(409, '22111311', 'The member does not have enough points.', 'FIX');
  }
  member.balance -= points;
}

export const getNickname = ({ fields }: Person): string => String(fields.nickname ?? '');
